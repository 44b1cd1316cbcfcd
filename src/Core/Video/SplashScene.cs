namespace Drennic.Util;

/// <summary>Plays a clip before the game, then loads the first scene.</summary>
public sealed class SplashScene : Component
{
    /// <summary>The template of the clip.</summary>
    public required string VideoRef { get; init; }

    public int SceneIndexToLoadOnComplete { get; init; } = 1;

    public required SceneObject Screen { get; init; }

    protected override void OnStarted() =>
        Owner.Add(new VideoPlayerUtil()).Play(Screen, VideoRef, _ => Scenes.LoadAlone(SceneIndexToLoadOnComplete));
}
