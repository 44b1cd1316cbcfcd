using System.Globalization;

namespace Drennic.Ads;

/// <summary>An advertisement that fills the window. Whoever closes it before its time is over gets nothing for it.</summary>
public sealed class AdCard : Element
{
    /// <summary>In seconds.</summary>
    private const int Length = 12;

    private readonly Shape ground = new() { Corner = 54, Fill = Palette.Ink.At(0.86f), TakesTouches = true };
    private readonly Button done = new() { Interactable = false };
    private readonly Label left = new() { Style = TextStyles.Item with { Size = 40 }, Color = Color.White, Align = Side.Center };
    private readonly ProgressRing ring = new() { Width = 9, Track = Color.White.At(0.25f), Fill = Palette.Yellow };
    private readonly Element time;
    private float watched;

    public AdCard(Element poster) : base("Advertisement")
    {
        time = new Element("Time")
        {
            At = Side.TopRight, Offset = new(-40, -62), Size = new(240, 108), Components = { ground, done },
            Children =
            {
                new Element("Left") { Margin = new(36, 0, 112, 0), Components = { left } },
                new Element("Ring") { At = Side.Right, Size = new(108), Components = { ring } },
                new RoundButton("icons/close", "Close") { At = Side.Right, Offset = new(-14, 3), Radius = 38, Sound = "", Clicked = { () => Closed?.Invoke(IsOver) } },
            },
        };
        done.Clicked.Add(() => Closed?.Invoke(true));
        Components.Add(new BackKey(() => Closed?.Invoke(IsOver)));
        Margin = 0;
        Components.Add(new Shape { Fill = Palette.Ink, TakesTouches = true, RunsOn = true });
        Components.Add(new Watch(this));
        Children.Add(
        [
            poster,
            new Element("Kind")
            {
                At = Side.TopLeft, Offset = new(40, -76), Components = { new Shape { Corner = 40, Fill = Palette.Ink.At(0.86f) }, new Row { Padding = new(28, 15), FitWidth = true, FitHeight = true } },
                Children = { new Words("Advertisement", TextStyles.Label, Color.White, LabelFit.Both) },
            },
            time,
        ]);
        Show();
    }

    /// <summary>Told whether it was watched to the end.</summary>
    public event Action<bool>? Closed;

    private bool IsOver => watched >= Length;

    private void Show()
    {
        var seconds = (int)MathF.Ceiling(Length - watched);
        left.Text = seconds.ToString(CultureInfo.InvariantCulture);
        ring.Value = 1 - watched / Length;
        if (!IsOver)
            return;
        (left.Text, left.Color, ground.Fill) = ("All done", Palette.Text, Palette.Yellow);
        ring.Owner.Active = false;
        done.Interactable = true;
        time.Size = time.Size with { X = 320 };
    }

    /// <summary>Time passes only while the player can see it.</summary>
    private sealed class Watch(AdCard card) : Component
    {
        protected override void OnUpdate()
        {
            if (card.IsOver)
                return;
            card.watched += Clock.Delta;
            card.Show();
        }
    }
}
