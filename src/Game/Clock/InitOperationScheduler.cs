using System.Collections;

namespace Drennic.Operations;

/// <summary>Starts the simulated clock and everything that waits for its time.</summary>
public sealed class InitOperationScheduler : GameInitStep
{
    protected override IEnumerator Run()
    {
        // Not on the step's own object, which is switched off once the game has started: no timer would end any more.
        Scenes.Spawn(new SceneObject("SimulationTimeManager") { Components = { new SimulationTimeManager() } });
        SimulationTimeManager.SetTimeScale(1);
        yield return Wait.EndOfFrame;
        OperationScheduler.Initialize();
        yield return null;
        Log.Info($"{GameInitTag}: Operation scheduler and simulation time initialized.");
        Status = StepStatus.COMPLETE;
    }

    // A restart begins with a new clock.
    protected override void OnDestroyed() => OperationScheduler.Deinitialize();
}
