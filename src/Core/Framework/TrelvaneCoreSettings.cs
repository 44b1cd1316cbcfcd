namespace Trelvane.Core;

/// <summary>The settings of the framework.</summary>
public sealed class TrelvaneCoreSettings : SingletonAsset<TrelvaneCoreSettings>
{
    public InputSettings inputSettings = new();
}
