namespace Nimbara.Initialization;

/// <summary>Fills a bar with the progress of the start. It glides, because the progress comes in steps.</summary>
public sealed class LoadingProgress(ProgressBar bar) : Component
{
    private const float Speed = 4;

    private GameInitializer? initializer;

    protected override void OnStarted() => initializer = Scenes.Get<GameInitializer>();

    protected override void OnUpdate()
    {
        if (initializer.Exists())
            bar.Value += (initializer.LoadProgress - bar.Value) * MathF.Min(1, Speed * Clock.RealDelta);
    }
}
