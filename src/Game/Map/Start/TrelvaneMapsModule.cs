namespace Trelvane.Maps;

/// <summary>The maps as a part of the framework.</summary>
public sealed class TrelvaneMapsModule : TrelvaneModule
{
    public const string LOG_TAG = "<color=magenta>[Trelvane.Maps]</color>";

    private static TrelvaneMapsModule? instance;

    public static TrelvaneMapsModule? Instance => instance.Exists() ? instance : null;

    public override string Name => "Maps";

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Log.Error($"{LOG_TAG}: there are maps already.");
            return;
        }

        instance = this;
        Log.Info($"{LOG_TAG}: Trelvane MapsManager Initialised");
    }
}
