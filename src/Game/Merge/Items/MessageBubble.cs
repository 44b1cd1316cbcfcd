using Nimbara.Animation;
using Nimbara.UI.Look;

namespace Drennic.Merge;

/// <summary>A few words over an item that say why something did not work. It goes by itself.</summary>
public sealed class MessageBubble : Element
{
    private readonly TextAnimator animator;

    public MessageBubble(string text) : base("Message")
    {
        var label = new Label(text) { Style = TextStyles.Label, Color = Palette.TextOnDark, Fit = LabelFit.Both };
        animator = new TextAnimator(label, TextAnimations.FailSpawnEffect) { OnComplete = Destroy };
        Components.Add(new Shape { Corner = 40, Fill = Palette.Ink.At(0.92f), Shadow = new Shadow(new Vector2(0, -8), 10, Palette.Shade.At(0.3f)) });
        Components.Add(new Row { Padding = new(30, 16), FitWidth = true, FitHeight = true });
        Components.Add(new PopIn());
        Components.Add(animator);
        Children.Add(new Element("Text") { Components = { label } });
    }

    public void Play() => animator.Play(TextAnimations.FailSpawnEffect.GroupName);
}
