namespace Drennic.Merge;

/// <summary>All that can be seen of an item, most of it hidden at first. <see cref="ItemView"/> decides what is shown.</summary>
public sealed class ItemDisplay : Element
{
    public ItemDisplay() : base("Item")
    {
        Margin = 0;
        foreach (var component in (ReadOnlySpan<Component>)[Group, TouchArea, Collider, Animator, LevelNotes])
            Components.Add(component);
        Body.Children.Add([new Element("Picture") { Offset = new(0, 4), Components = { Image } }, Bubble]);
        Children.Add(
        [
            MatchGlow,
            new Element("Motes") { Margin = 0, Active = false, Components = { Motes } },
            new Element("Sparkle") { Components = { Sparkle } },
            Body,
            new Element("Timer") { Active = false, Size = new(130), Offset = new(0, 3), Components = { Timer.TimerForegroundImage, Timer } },
            MaxLevel,
            TaskSign,
            StatusSign,
            new Element("Level") { Active = false, Margin = 0, Components = { Level } },
        ]);
        StatusSign.Components.Add(StatusPulse = new UIPulseEffect(StatusSign) { FinalScale = 1.25f });
    }

    /// <summary>The opacity of the whole item.</summary>
    public Group Group { get; } = new();

    /// <summary>Contains the picture. It moves up when the item is lifted or thrown.</summary>
    public Element Body { get; } = new("Body") { Active = false };

    public Picture Image { get; } = new();

    public Shape TouchArea { get; } = new() { Form = ShapeForm.Hexagon, Fill = null, TakesTouches = true };

    /// <summary>Detects the tiles that the item is dragged over, so it is smaller than a tile.</summary>
    public CircleCollider Collider { get; } = new() { Radius = 30, Rests = true };

    public ItemAnimator Animator { get; } = new([.. ItemAnimations.All]);

    /// <summary>The sounds of merges, from level 2 up.</summary>
    public PlayAudioByIndex LevelNotes { get; } = MergeBoardTemplates.MergeNotes();

    /// <summary>Shows the refill of a producer, or the unlocking of a chest.</summary>
    public TimerView Timer { get; } = new() { TimerForegroundImage = new ProgressRing { Track = Color.Hex("E0A83C73"), Steps = 180 } };

    public CornerSign StatusSign { get; } = new("Status") { Offset = new(60, -38) };

    public UIPulseEffect StatusPulse { get; }

    public CornerSign TaskSign { get; } = new("Task") { Offset = new(50, -44) };

    public UIParticleController Motes { get; } = new() { Enabled = false };

    public SparkleEffect Sparkle { get; } = new() { MaxDist = 130, DurationSeconds = 0.65f };

    public Label Level { get; } = new() { Style = TextStyles.Label, Color = Palette.Text, Align = Side.Top };

    public Element Bubble { get; } = new("Bubble") { Active = false, Size = new(134), Offset = new(0, 3), Components = { new SoapBubble() } };

    /// <summary>Shown while the dragged item could be merged with this one.</summary>
    public Element MatchGlow { get; } = new("Match")
    {
        Margin = 0, Active = false, Components = { new HexagonRing { Line = Color.Hex("37B06F"), Edge = Color.White, Glow = Color.White } },
    };

    public Element MaxLevel { get; } = new("Top level")
    {
        Active = false, Size = new(70, 30), Offset = new(0, -63), Components = { new Shape { Corner = 15, Fill = Palette.Ink } },
        Children =
        {
            new Element("Text")
            {
                Margin = 0, Components = { new Label("MAX") { Style = new TextStyle(Weight.Bold, 21, 26, Spacing: 1), Color = Palette.Yellow, Align = Side.Center } },
            },
        },
    };
}
