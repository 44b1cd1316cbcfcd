namespace Drennic.Merge;

/// <summary>A few words over an item that say why something did not work. It goes by itself.</summary>
public sealed class MessageBubble : Element
{
    /// <summary>When the text fades, its ground goes with it.</summary>
    private const float FadeStart = 1.25f;

    private const float FadeTime = 0.45f;

    private readonly Shape ground = new() { Corner = 40, Fill = Palette.Ink.At(0.92f), Shadow = new(new(0, -8), 10, Palette.Shade.At(0.3f)) };
    private readonly TextAnimator animator;

    public MessageBubble(string text) : base("Message")
    {
        var label = new Label(text) { Style = TextStyles.Label, Color = Palette.TextOnDark, Fit = LabelFit.Both };
        animator = new TextAnimator(label, TextAnimations.FailSpawnEffect) { OnComplete = Destroy };
        Components.Add(ground);
        Components.Add(new Row { Padding = new(30, 16), FitWidth = true, FitHeight = true });
        Components.Add(new PopIn());
        Components.Add(animator);
        Children.Add(new Element("Text") { Components = { label } });
    }

    public void Play()
    {
        animator.Play(TextAnimations.FailSpawnEffect.GroupName);
        ground.FadeTo(0, FadeTime).Delay(FadeStart);
    }
}
