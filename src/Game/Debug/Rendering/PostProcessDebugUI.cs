using System.Reflection;

namespace Trelvane.Core.Rendering.Util;

/// <summary>Lists the post-processing effects, with a row for each value that can be changed.</summary>
public sealed class PostProcessDebugUI : Component
{
    private const string Indent = "     ";

    private Volume? postProcessVolume;

    /// <summary>Holds the rows.</summary>
    public required Element UIElementRoot { get; init; }

    /// <summary>Lists the effects of the active volume.</summary>
    public void RefreshPostProcessVolume()
    {
        postProcessVolume = Scenes.Get<Volume>();
        RefreshUI();
    }

    public void RefreshUI()
    {
        foreach (var old in UIElementRoot.Children.ToList())
            old.Destroy();
        foreach (var effect in postProcessVolume?.Profile ?? [])
            UIElementRoot.Children.Add([new PostProcessEffectTitleUIControl(effect), .. Rows(effect)]);
    }

    private static IEnumerable<Element> Rows(VolumeComponent effect) =>
        effect.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance).Select(field => Row(Indent + field.Name, field.GetValue(effect))).OfType<Element>();

    private static Element? Row(string name, object? value) => value switch
    {
        MinFloatParameter number => new PostProcessFloatUIControl(name, number),
        ClampedFloatParameter number => new PostProcessRangedFloatUIControl(name, number),
        ColorParameter colour => new PostProcessColourUIControl(name, colour),
        BoolParameter choice => new PostProcessBoolUIControl(name, choice),
        _ => null,
    };
}
