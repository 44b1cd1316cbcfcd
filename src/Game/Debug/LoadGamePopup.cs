namespace Nimbara.Debug;

/// <summary>Lets a developer choose with which progress the game begins.</summary>
public sealed class LoadGamePopup : Component
{
    /// <summary>Holds what can be loaded.</summary>
    public required DropDown Dropdown { get; init; }

    public required Button LoadButton { get; init; }

    public event Action<string>? OnLoadOption;

    public void LoadOptions(IEnumerable<string> options)
    {
        Dropdown.Options.Clear();
        Dropdown.Options.AddRange(options);
        Dropdown.SetQuietly(0);
    }

    public void OnLoadPressed() => OnLoadOption?.Invoke(Dropdown.Options.ElementAtOrDefault(Dropdown.Value) ?? "");

    protected override void OnEnabled() => LoadButton.Clicked.Add(OnLoadPressed);

    protected override void OnDisabled() => LoadButton.Clicked.Remove(OnLoadPressed);
}
