namespace Drennic.Rendering.ImageEffects;

/// <summary>Effects over a camera's picture, applied while this is enabled.</summary>
public sealed class Volume : Component
{
    public Volume(Camera camera, params IEnumerable<VolumeComponent> profile)
    {
        Profile = [.. profile];
        camera.Passes.AddRange(Profile.Select(static effect => effect.Pass));
    }

    public IReadOnlyList<VolumeComponent> Profile { get; }

    protected override void OnEnabled() => Show(true);

    protected override void OnDisabled() => Show(false);

    private void Show(bool isShown)
    {
        foreach (var effect in Profile)
            effect.Show(isShown);
    }
}
