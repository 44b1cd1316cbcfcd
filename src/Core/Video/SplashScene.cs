namespace Drennic.Util;

/// <summary>Plays a clip before the game, and then loads a scene in place of everything.</summary>
public sealed class SplashScene : Component
{
    /// <summary>The template of the clip.</summary>
    public required string VideoRef { get; init; }

    public int SceneIndexToLoadOnComplete { get; init; } = 1;

    /// <summary>What the clip is shown on.</summary>
    public required SceneObject Screen { get; init; }

    protected override void OnStarted() =>
        Owner.Add(new VideoPlayerUtil()).Play(Screen, VideoRef, _ => Scenes.LoadAlone(SceneIndexToLoadOnComplete));
}
