namespace Drennic.Rendering.ImageEffects;

/// <summary>Static over a camera's picture, as strong as its <see cref="Material"/> says.</summary>
public sealed class ARStaticEffect
{
    public ARStaticEffect()
    {
        Material = new Material(new Shader(Assets.TryLoad<string>("effects/ar-static", out var text) ? text : ""));
        Pass = new ScreenPass(Material);
    }

    public Material Material { get; }

    /// <summary>For the camera.</summary>
    public ScreenPass Pass { get; }
}
