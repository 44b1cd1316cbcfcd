namespace Trelvane.Core;

/// <summary>The root of the framework in the main scene. It knows all modules and asks for the location permission.</summary>
public sealed class TrelvaneCoreManager : Singleton<TrelvaneCoreManager>
{
    public const string Version = "0.1.0";

    private readonly List<TrelvaneModule> modules = [];

    public IReadOnlyList<TrelvaneModule> Modules => modules;

    public TrelvaneCoreSettings? Settings => TrelvaneCoreSettings.Instance;

    public void AddModule(TrelvaneModule module) => modules.Add(module);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Device.Permissions.Has(Permissions.FineLocation))
            Device.Permissions.Request(Permissions.FineLocation, _ => { });
    }
}
