using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Chooses one of several texts from a list that opens on top of everything.</summary>
public sealed class DropDown : Control, IClick
{
    private const float Margin = 32;

    private int value;
    private Element? opened;

    public List<string> Options { get; init; } = [];

    public int Value
    {
        get => value;
        set
        {
            if (this.value == value)
                return;
            SetQuietly(value);
            Guard.Tell(Changed, value);
        }
    }

    /// <summary>Shows the chosen option.</summary>
    public Label? Label { get; set { field = value; Show(); } }

    /// <summary>Creates the background of the list.</summary>
    public Func<Graphic> Ground { get; set; } = static () => new Shape { Corner = 22, Shadow = new Shadow(new Vector2(0, -14), 16, Color.Black.At(0.28f)) };

    /// <summary>Creates a row of the list. It is as high as the drop-down, unless it has a height of its own.</summary>
    public Func<string, Element>? Row { get; set; }

    public bool IsOpen => opened.Exists();

    public event Action<int>? Changed;

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetQuietly(int value)
    {
        this.value = value;
        Show();
    }

    public void Open()
    {
        Close();
        var rows = Options.Select(MakeRow).ToList();
        var content = new Element { At = Side.Top, Size = new Vector2(Element.Width, 0), Components = { new Column { Stretch = true, FitHeight = true } }, Children = { rows } };
        var list = new Element("Options")
        {
            At = Side.BottomLeft,
            Components = { Ground(), new Mask(), new ScrollView { Content = content } },
            Children = { content },
        };
        opened = new Element("DropDown")
        {
            Components = { new Canvas { Order = int.MaxValue }, new Shape { Fill = Color.Clear, TakesTouches = true }, new Button { Clicked = { Close } } },
            Children = { list },
        };
        Scenes.Spawn(opened);
        Place(list, opened.Height, rows.Sum(static row => row.Size.Y));
    }

    public void Close()
    {
        opened?.Destroy();
        opened = null;
    }

    void IClick.OnClick(PointerEvent pointer)
    {
        if (IsUsable)
            Open();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    private Element MakeRow(string option, int index)
    {
        var button = new Button { Clicked = { () => Choose(index) } };
        var row = Row?.Invoke(option) ?? PlainRow(option, button);
        if (row.Size.Y <= 0)
            row.Size = row.Size with { Y = Element.Height };
        row.Add(button);
        return row;
    }

    private Element PlainRow(string option, Button button)
    {
        var color = Label?.Color ?? Color.Black;
        var ground = new Shape { Fill = Color.Clear };
        button.StateChanged += state => ground.Fill = state == ControlState.Normal ? Color.Clear : color.At(0.08f);
        var label = new Label(option) { Style = Label?.Style ?? Label.DefaultStyle, Color = color, Literal = true };
        return new Element { Components = { ground }, Children = { new Element { Margin = new Edges(28, 0), Components = { label } } } };
    }

    private void Choose(int index)
    {
        Close();
        Value = index;
    }

    /// <summary>Below the drop-down, or above it if there is more room.</summary>
    private void Place(Element list, float canvasHeight, float wanted)
    {
        var rect = Element.Rect;
        var foot = Vector2.Transform(new Vector2(rect.Left, rect.Bottom), Element.ToCanvas);
        var head = Vector2.Transform(new Vector2(rect.Left, rect.Top), Element.ToCanvas);
        var (below, above) = (foot.Y - Margin, canvasHeight - head.Y - Margin);
        var goesDown = below >= wanted || below >= above;
        var height = Math.Min(wanted, goesDown ? below : above);
        list.Size = new Vector2(Element.Width, height);
        list.Offset = goesDown ? foot with { Y = foot.Y - height } : head;
    }

    private void Show()
    {
        if (Label is { } label)
            label.Text = value >= 0 && value < Options.Count ? Options[value] : "";
        TellLooks();
    }
}
