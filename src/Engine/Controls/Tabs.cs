namespace Nimbara.Engine;

/// <summary>Several toggles of which one is on, and the page that belongs to each.</summary>
public sealed class Tabs : Component
{
    private int value;

    public List<Toggle> Heads { get; init; } = [];

    /// <summary>In the order of the heads; there may be fewer.</summary>
    public List<Element> Pages { get; init; } = [];

    /// <summary>The place of the chosen one, from 0.</summary>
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

    public event Action<int>? Changed;

    /// <summary>Sets it without telling <see cref="Changed"/>.</summary>
    public void SetQuietly(int value)
    {
        this.value = value;
        for (var i = 0; i < Heads.Count; i++)
            Heads[i].SetQuietly(i == value);
        for (var i = 0; i < Pages.Count; i++)
            Pages[i].Active = i == value;
    }

    protected override void OnCreated()
    {
        foreach (var head in Heads)
            head.Changed += _ => Choose(head);
        SetQuietly(value);
    }

    /// <summary>A click on the chosen one would switch it off, and none may be left.</summary>
    private void Choose(Toggle head)
    {
        var index = Heads.IndexOf(head);
        if (index == value)
            head.SetQuietly(true);
        else
            Value = index;
    }
}
