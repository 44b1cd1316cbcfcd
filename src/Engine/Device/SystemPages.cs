namespace Nimbara.Engine;

/// <summary>The phone's own pages, by name. While one is open, the game does not have the focus.</summary>
public sealed class SystemPages
{
    public string? Open { get; private set; }

    public void Show(string page) => Open = page;

    public void Close() => Open = null;
}
