namespace Nimbara.Debug;

/// <summary>Lets a developer choose with which progress the game begins.</summary>
public sealed class LoadGamePopup : Component
{
    public event Action<string>? OnLoadOption;

    public IReadOnlyList<string> Options { get; private set; } = [];

    public void LoadOptions(string[] options) => Options = options;

    public void Load(string option) => OnLoadOption?.Invoke(option);
}
