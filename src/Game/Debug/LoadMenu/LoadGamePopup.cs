namespace Nimbara.Debug;

/// <summary>Lets a developer choose the saved game to start with, and switch things on and off.</summary>
public sealed class LoadGamePopup : Component
{
    /// <summary>Lists the games that can be loaded.</summary>
    public required DropDown Dropdown { get; init; }

    public required Button LoadButton { get; init; }

    /// <summary>Starts a new game that plays by itself.</summary>
    public Button? RunSimulationButton { get; init; }

    public required Toggle TutorialEnabledToggle { get; init; }

    public required Toggle DevelopmentModeToggle { get; init; }

    public required Toggle EnableDebugOptions { get; init; }

    public required Toggle EnableDevShopConfig { get; init; }

    public required Toggle SpoofLocationToggle { get; init; }

    /// <summary>The debug layer.</summary>
    public SceneObject? DebugMenu { get; set; }

    /// <summary>Where to stand when the map opens.</summary>
    public LocationSpooferView? SpoofLocationViewObject { get; init; }

    public event Action<string>? OnLoadOption;

    public void LoadOptions(IEnumerable<string> options)
    {
        Dropdown.Options.Clear();
        Dropdown.Options.AddRange(options);
        Dropdown.SetQuietly(0);
    }

    public void OnLoadPressed() => OnLoadOption?.Invoke(Dropdown.Options.ElementAtOrDefault(Dropdown.Value) ?? "");

    /// <summary>The simulator has to be prepared before the new game starts.</summary>
    public void OnRunSimulation()
    {
        EventManager.TriggerEvent(new StartSimulatorEvent());
        OnLoadOption?.Invoke(InitGameState.NEW_GAME);
    }

    public void OnDevelopmentModeToggle(bool newState) => PrefsUtil.SetBool(PrefsUtil.DEV_STORY, newState);

    public void OnDebugOptionsToggle(bool newState)
    {
        if (DebugMenu is null)
            return;
        DebugMenu.Active = newState;
        if (LocalSettingsManager.Instance is not { } settings)
            return;
        settings.DebugEnabled = newState;
        settings.Save();
    }

    public void OnSpoofLocationToggle(bool newState)
    {
        if (SpoofLocationViewObject is null)
            return;
        SpoofLocationViewObject.Owner.Active = newState;
        if (!newState)
            SpoofLocationViewObject.CancelStoredSelection();
    }

    protected override void OnEnabled()
    {
        LoadButton.Clicked.Add(OnLoadPressed);
        RunSimulationButton?.Clicked.Add(OnRunSimulation);
        Listen(TutorialEnabledToggle, GameParameters.Current.ShowTutorial, OnTutorialToggle);
        Listen(DevelopmentModeToggle, PrefsUtil.GetBool(PrefsUtil.DEV_STORY), OnDevelopmentModeToggle);
        Listen(EnableDebugOptions, LocalSettingsManager.Instance?.DebugEnabled ?? false, OnDebugOptionsToggle);
        DebugMenu?.Active = EnableDebugOptions.IsOn;
        Listen(EnableDevShopConfig, GameParameters.Current.EnableDevelopmentShop, OnDevelopmentShopToggle);
        Listen(SpoofLocationToggle, false, OnSpoofLocationToggle);
    }

    protected override void OnDisabled()
    {
        LoadButton.Clicked.Remove(OnLoadPressed);
        RunSimulationButton?.Clicked.Remove(OnRunSimulation);
        TutorialEnabledToggle.Changed -= OnTutorialToggle;
        DevelopmentModeToggle.Changed -= OnDevelopmentModeToggle;
        EnableDebugOptions.Changed -= OnDebugOptionsToggle;
        EnableDevShopConfig.Changed -= OnDevelopmentShopToggle;
        SpoofLocationToggle.Changed -= OnSpoofLocationToggle;
    }

    private static void OnTutorialToggle(bool newState) => GameParameters.Current.ShowTutorial = newState;

    private static void OnDevelopmentShopToggle(bool newState) => GameParameters.Current.EnableDevelopmentShop = newState;

    /// <summary>Shows a setting without changing it, and listens from then on.</summary>
    private static void Listen(Toggle toggle, bool isOn, Action<bool> changed)
    {
        toggle.SetQuietly(isOn);
        toggle.Changed += changed;
    }
}
