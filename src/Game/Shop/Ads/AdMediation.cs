namespace Drennic.Ads;

/// <summary>
/// Stands in for an ad network, with a few advertisements of our own. One takes a moment to load, for which the phone
/// must be online, and then fills the window until the player closes it.
/// </summary>
public sealed class AdMediation : Component
{
    /// <summary>In seconds.</summary>
    private const float LoadTime = 1.5f;

    private static readonly Func<Element>[] posters =
    [
        static () => new FogPoster(),
        static () => new ThingPoster("Left boots.", "For whoever has lost one.", "items/wellies_1", "Odd & Daughters", "Right boots: see our other shop."),
        static () => new ThingPoster("Slow tea.", "Ready on Thursday.", "items/tea_3", "The Patient Kettle", "You will have forgotten ordering it."),
    ];

    private readonly HashSet<string> loaded = [];
    private int shown;
    private Element? screen;

    /// <summary>Raised when ads can be loaded.</summary>
    public event Action? Started;

    public event Action<string>? Loaded;

    public event Action<string>? LoadFailed;

    public event Action<string>? DisplayFailed;

    /// <summary>Closed, watched to the end or not.</summary>
    public event Action<string>? Hidden;

    /// <summary>Watched to the end: the ad, how much of what is due, and what it earned. Comes before <see cref="Hidden"/>.</summary>
    public event Action<string, int, string, double>? RewardReceived;

    /// <summary>The player that the ads are chosen for.</summary>
    public string UserId { get; private set; } = "";

    /// <summary>For tests: whether ads fail when they should be shown.</summary>
    public bool FailsToDisplay { get; set; }

    public void Start(string userId, IReadOnlyList<string> preloaded)
    {
        UserId = userId;
        Tweens.Delayed(0, () =>
        {
            Started?.Invoke();
            foreach (var id in preloaded)
                Load(id);
        }).Owner(this);
    }

    public void Load(string id) => Tweens.Delayed(LoadTime, () =>
    {
        if (Device.IsOnline)
            loaded.Add(id);
        (Device.IsOnline ? Loaded : LoadFailed)?.Invoke(id);
    }).Owner(this).RealTime();

    public bool IsReady(string id) => loaded.Contains(id);

    public void Show(string id)
    {
        loaded.Remove(id);
        if (FailsToDisplay)
        {
            DisplayFailed?.Invoke(id);
            return;
        }

        var card = new AdCard(posters[shown++ % posters.Length]());
        card.Closed += wasWatched =>
        {
            card.Destroy();
            if (wasWatched)
                RewardReceived?.Invoke(id, 1, "reward", 0);
            Hidden?.Invoke(id);
        };
        Screen().Children.Add(card);
    }

    /// <summary>What is loaded, and a switch to let ads fail.</summary>
    public void ShowDebugger()
    {
        var close = new PushButton("Done");
        var fails = new ToggleRow("Let ads fail") { Toggle = { IsOn = FailsToDisplay } };
        var card = new Notice("Ad debugger", "mandy_default", "Advertisements", loaded.Count == 0 ? "None is loaded." : $"Loaded: {string.Join(", ", loaded)}.");
        fails.Toggle.Changed += isOn => FailsToDisplay = isOn;
        close.Clicked.Add(card.Destroy);
        card.Card.Children.Add([fails, close]);
        Screen().Children.Add(card);
    }

    private Element Screen() => screen ??= Owner.AddChild(new Element("Ads") { Tags = { InputManager.UICanvasTag }, Components = { new Canvas { Order = Layers.Ads } } });
}
