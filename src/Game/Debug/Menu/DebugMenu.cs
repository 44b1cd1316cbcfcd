namespace Nimbara;

/// <summary>
/// Lets developers control nearly everything by hand. The controls are in groups, and only one group is open at a time.
/// </summary>
public sealed partial class DebugMenu : Component
{
    private readonly List<DebugElement> debugElements = [];
    private readonly List<string> groupNames = [];
    private string activeHeader = "";
    private DebugToggle? devStoryToggle;

    /// <summary>The part that is shown and hidden. Most controls hide it, so that their effect can be seen.</summary>
    public required SceneObject DebugMenuContainer { get; init; }

    /// <summary>Holds the headers and controls.</summary>
    public required SceneObject ContentContainer { get; init; }

    public DebugLogView? DebugLogView { get; init; }

    /// <summary>Without them no board can be chosen.</summary>
    public DebugMergeGrids? DebugMergeGrids { get; init; }

    /// <summary>The tether items to give away. Lazy, because players never need them.</summary>
    public Lazy<TetherItemList>? TetherItemList { get; init; }

    /// <summary>The scenes of the creature viewer.</summary>
    public SceneContext? CreatureSceneContext { get; init; }

    /// <summary>Gets the test exceptions.</summary>
    public ICrashReports? CrashReports { get; init; }

    /// <summary>Every header and control.</summary>
    public IReadOnlyList<DebugElement> DebugElements => debugElements;

    private static bool isDevStory => PrefsUtil.GetBool(PrefsUtil.DEV_STORY);

    public void SetDebugMenuVisibility(bool isVisible) => DebugMenuContainer.Active = isVisible;

    public void ToggleDebugMenuVisibility() => SetDebugMenuVisibility(!DebugMenuContainer.IsActiveInScene);

    /// <summary>The values of all controls that have one.</summary>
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
        // Most of what the tools log is only information.
        Log.Lowest = LogLevel.Information;
        devStoryToggle?.Toggle.SetQuietly(isDevStory);
        // It would cover the menu that developers see before the game starts.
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

    private DebugDropDown CreateDropDown(string group, string name, IEnumerable<string> options, Action<int> onValueChanged)
    {
        TryCreateHeader(group);
        var row = new ToolChoice(name);
        var choice = Add(row, new DebugDropDown { Label = row.Caption, DropDown = row.DropDown });
        choice.Initialize(group, name, options, onValueChanged);
        return choice;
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
        {
            await store.DeleteAllState();
            // Until the restart, the features go on with the old game.
            store.IsClosedToFeatures = true;
        }

        SceneLoader.ResetApplication(0);
    }

    /// <summary>For controls that lead somewhere else: hides the menu after the action.</summary>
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

    /// <summary>Finds an active component, or else an inactive one.</summary>
    private static T? Find<T>() where T : class => Scenes.Get<T>() ?? Scenes.Get<T>(includeInactive: true);
}
