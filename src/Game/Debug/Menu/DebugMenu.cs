namespace Nimbara;

/// <summary>
/// Lets developers drive nearly everything by hand. Its controls stand in groups, of which at most one is open.
/// </summary>
public sealed partial class DebugMenu : Component
{
    private readonly List<DebugElement> debugElements = [];
    private readonly List<string> groupNames = [];
    private string activeHeader = "";
    private DebugToggle? devStoryToggle;

    /// <summary>What is shown and hidden. Most controls hide it, so that the game can be seen.</summary>
    public required SceneObject DebugMenuContainer { get; init; }

    /// <summary>Takes the headers and controls, in their order.</summary>
    public required SceneObject ContentContainer { get; init; }

    public DebugLogView? DebugLogView { get; init; }

    /// <summary>Without them no board can be chosen.</summary>
    public DebugMergeGrids? DebugMergeGrids { get; init; }

    /// <summary>Without it no tether item can be had. Players never need it read.</summary>
    public Lazy<TetherItemList>? TetherItemList { get; init; }

    /// <summary>Where the giants can be looked at from close by.</summary>
    public SceneContext? CreatureSceneContext { get; init; }

    /// <summary>Hears of faults that are made on purpose.</summary>
    public ICrashReports? CrashReports { get; init; }

    /// <summary>Every header and control.</summary>
    public IReadOnlyList<DebugElement> DebugElements => debugElements;

    private static bool isDevStory => PrefsUtil.GetBool(PrefsUtil.DEV_STORY);

    public void SetDebugMenuVisibility(bool isVisible) => DebugMenuContainer.Active = isVisible;

    public void ToggleDebugMenuVisibility() => SetDebugMenuVisibility(!DebugMenuContainer.IsActiveInScene);

    /// <summary>What stands on the controls that have a value.</summary>
    public List<DebugElementData> SaveSettings() => [.. debugElements.Select(static element => element.GetData()).Where(static data => data.IsValid)];

    protected override void OnCreated()
    {
        DebugLogView?.Owner.Active = true;
        AddAssets();
        AddData();
        AddMerge();
        AddProgression();
        AddMap();
        AddCreatures();
        AddCamera();
        AddRendering();
        AddAuthentication();
        AddMonetization();
        AddCurrency();
        AddState();
        AddApplication();
        AddPerformance();
        AddLogging();
        AddPlayerOptions();
        AddNews();
        AddCloudFunctions();
        AddLeaderboards();
        AddSupport();
        AddGameService();
        UpdateGroupActivation();
    }

    protected override void OnEnabled()
    {
        // Most of what the tools have to say is no warning.
        Log.Lowest = LogLevel.Information;
        devStoryToggle?.Toggle.SetQuietly(isDevStory);
        // There it would lie over what is to be chosen.
        SetDebugMenuVisibility(Scenes.Get<LoadGamePopup>() is null);
    }

    private void CreateButton(string group, string name, Action onPressed)
    {
        TryCreateHeader(group);
        var row = new ToolButton(name);
        Add(row, new DebugButton { Label = row.Label, Button = row.Button }).Initialize(group, name, onPressed);
    }

    private DebugToggle CreateToggle(string group, string name, Action<bool> onValueChanged, bool initialValue)
    {
        TryCreateHeader(group);
        var row = new ToolToggle(name);
        var toggle = Add(row, new DebugToggle { Label = row.Caption, Toggle = row.Toggle });
        toggle.Initialize(group, name, onValueChanged, initialValue);
        return toggle;
    }

    private void CreateSlider(
        string group, string name, Action<float> onValueChanged, float initialValue, float minValue, float maxValue, string valueTextFormat = "f2", bool wholeNumbers = false)
    {
        TryCreateHeader(group);
        var row = new ToolSlider(name, initialValue, minValue, maxValue, valueTextFormat);
        Add(row, new DebugSlider { Label = row.Caption, Slider = row.Slider, ValueLabel = row.Reading })
            .Initialize(group, name, onValueChanged, initialValue, minValue, maxValue, valueTextFormat, wholeNumbers);
    }

    private void CreateDropDown(string group, string name, IEnumerable<string> options, Action<int> onValueChanged)
    {
        TryCreateHeader(group);
        var row = new ToolChoice(name);
        Add(row, new DebugDropDown { Label = row.Caption, DropDown = row.DropDown }).Initialize(group, name, options, onValueChanged);
    }

    private void TryCreateHeader(string groupName)
    {
        if (groupNames.Contains(groupName))
            return;
        groupNames.Add(groupName);
        var row = new ToolHeader(groupName);
        var header = Add(row, new DebugHeader { Label = row.Caption, Header = row });
        header.Initialize(groupName, groupName);
        header.OnClick += OnHeaderClicked;
    }

    private T Add<T>(Element row, T element) where T : DebugElement
    {
        row.Add(element);
        ContentContainer.AddChild(row);
        debugElements.Add(element);
        return element;
    }

    private void OnHeaderClicked(DebugHeader header)
    {
        activeHeader = activeHeader == header.Group ? "" : header.Group;
        UpdateGroupActivation();
    }

    private void UpdateGroupActivation()
    {
        foreach (var element in debugElements)
            element.SetActive(element.Group == activeHeader);
    }

    private async void ResetGameData()
    {
        if (StoreService.Instance is { } store)
            await store.DeleteAllState();
        SceneLoader.ResetApplication(0);
    }

    /// <summary>What a control does that leads somewhere else: the menu gets out of the way.</summary>
    private Action Leaving(Action action) => () =>
    {
        action();
        SetDebugMenuVisibility(false);
    };

    private static void Raise<T>(T message) where T : class, IEvent => EventManager.TriggerEvent(message);

    private static void Flip(SceneObject? shown)
    {
        if (shown.Exists())
            shown.Active = !shown.Active;
    }

    /// <summary>The one in sight, or else one that sleeps.</summary>
    private static T? Find<T>() where T : class => Scenes.Get<T>() ?? Scenes.Get<T>(includeInactive: true);
}
