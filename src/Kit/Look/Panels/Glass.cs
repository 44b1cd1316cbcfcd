namespace Nimbara.UI.Look;

/// <summary>What lay behind, blurred and covered with ink. Nothing behind it can be touched.</summary>
public sealed class Glass : Element
{
    private readonly Shape ink = new() { TakesTouches = true, RunsOn = true };

    public Glass() : base("Glass")
    {
        Margin = 0;
        Components.Add(Backdrop);
        Components.Add(ink);
        Dim = 0.46f;
    }

    public Backdrop Backdrop { get; } = new() { Blur = 40, RunsOn = true };

    /// <summary>How much of it is covered, from 0 to 1.</summary>
    public float Dim { set => ink.Fill = Palette.Ink.At(value); }
}
