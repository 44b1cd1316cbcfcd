using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>What a host draws on and hears the player through.</summary>
internal abstract class Screen
{
    /// <summary>Size in pixels.</summary>
    public abstract Vector2 Size { get; }

    /// <summary>Whether the player looks at it.</summary>
    public bool HasFocus { get; set; } = true;

    /// <summary>Whether the world is drawn on it at all.</summary>
    public virtual bool ShowsWorld => true;

    /// <summary>False while the window is minimised. The game goes on then, unseen and unheard.</summary>
    public virtual bool IsSeen => true;

    public abstract string Clipboard { get; set; }

    public abstract void SampleInput(InputState input);

    /// <summary>Draws the world and the 2D tree; the picture can still be read back.</summary>
    public abstract void Draw();

    public abstract void Present();

    /// <summary>The picture that was drawn last.</summary>
    public abstract SKImage Read();
}
