namespace Nimbara.Engine;

/// <summary>Runs a frame, in the same order for every host.</summary>
internal sealed class FrameLoop(Runtime runtime)
{
    private readonly Screen screen = runtime.Services.Screen;
    private double physicsTime;

    public void RunFrame(double elapsed)
    {
        runtime.Frames.Begin();
        runtime.Time.Advance(elapsed);

        runtime.Workers.KeepStep();
        runtime.MainThread.Drain();
        runtime.Log.TellWaiting();
        runtime.Settings.SaveChanges();
        runtime.Phone.Advance();
        runtime.Scenes.Advance();

        screen.SampleInput(runtime.Input);
        runtime.App.Focus(screen.HasFocus && runtime.Phone.Pages.Open is null);
        runtime.Input.BeginFrame();
        runtime.Pointers.Dispatch(runtime.Input);

        StepPhysics();
        runtime.Updates.RunUpdate();
        runtime.Tweens.Advance();
        runtime.Sounds.Advance();
        runtime.Routines.RunDue();
        runtime.Updates.RunLateUpdate();
        runtime.Physics.TellFlatTriggers();

        runtime.Canvases.Layout();
        runtime.Doomed.Clear();

        screen.Draw();
        runtime.Routines.RunEndOfFrame();
        runtime.Doomed.Clear();
        screen.Present();
        runtime.Frames.End();
    }

    private void StepPhysics()
    {
        for (physicsTime += runtime.Time.Delta; physicsTime >= PhysicsWorld.StepTime; physicsTime -= PhysicsWorld.StepTime)
        {
            runtime.Updates.RunPhysicsStep();
            runtime.Physics.Step();
        }
    }
}
