namespace Nimbara.Util;

/// <summary>
/// Shows the particles of creatures side by side in front of the camera while it is enabled. Test pulses start there,
/// too.
/// </summary>
public sealed class EffectsShelf(Label label) : Component
{
    private const float Distance = 30;

    private static readonly (string Picture, Color Tint)[] effects =
    [
        ("mote", Color.White), ("glow", Palette.YellowLight), ("hexagon", Palette.Teal), ("spark", Palette.Yellow),
    ];

    private SceneObject? place;

    /// <summary>Builds an effect that stays with its object.</summary>
    public static SceneObject Build(string picture, Color tint, float size) => new(picture)
    {
        Components =
        {
            new WorldParticles
            {
                Picture = Assets.TryLoad<Sprite>($"effects/{picture}", out var sprite) ? new Texture(sprite) : null,
                Tint = tint, Size = (0.5f * size, size), RateOverTime = 8, Spread = size, Drift = new(0, size, 0), Life = (1, 2.5f),
            },
        },
    };

    protected override void OnEnabled()
    {
        if (Camera.Main is not { } camera)
            return;
        place = camera.Owner.AddChild(new SceneObject("Effects")
        {
            LocalPosition = new(0, 0, Distance), Components = { new CreatureResearchPulseEffectTester() },
            Children = { new SceneObject("Row") { Components = { new FxViewer(label) }, Children = { effects.Select(Stand) } } },
        });
    }

    protected override void OnDisabled()
    {
        place?.Destroy();
        place = null;
    }

    private static SceneObject Stand((string Picture, Color Tint) effect, int index)
    {
        var stand = Build(effect.Picture, effect.Tint, 2);
        stand.LocalPosition = new Vector3(20 * index, 0, 0);
        return stand;
    }
}
