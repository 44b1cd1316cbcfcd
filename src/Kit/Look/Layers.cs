namespace Nimbara.UI.Look;

/// <summary>What lies above what: values for <see cref="Canvas.Order"/>.</summary>
public static class Layers
{
    /// <summary>Below everything: what stands in for the world, or lies on it.</summary>
    public const int World = -100;

    public const int Hud = 0;
    public const int Messenger = 100;
    public const int PopUps = 200;
    public const int Tutorial = 300;

    public const int Video = 350;

    /// <summary>An advertisement covers the game, which goes on below it.</summary>
    public const int Ads = 360;

    /// <summary>Messages of the phone itself.</summary>
    public const int Banners = 370;

    /// <summary>Covers the game until the map is there.</summary>
    public const int Loading = 400;

    public const int StartScreens = 500;
    public const int Debug = 600;
    public const int Error = 700;

    /// <summary>Above <see cref="Error"/>: a lost connection is an error, too, and this screen explains it.</summary>
    public const int Offline = 800;
}
