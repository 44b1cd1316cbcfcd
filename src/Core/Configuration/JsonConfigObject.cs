using System.Text.Json;

namespace Trelvane.Core.Util;

/// <summary>A configuration value in the form of a JSON object.</summary>
public abstract class JsonConfigObject
{
    /// <summary>A remote object only replaces the authored one if this is set.</summary>
    public bool IsOverrideEnabled { get; set; }

    public string ToJson() => JsonSerializer.Serialize(this, GetType(), RemoteJson.Indented);

    /// <summary>Writes the object to the data folder, as a template for a remote value.</summary>
    public void ExportAsJSON()
    {
        var path = Path.Combine(App.DataFolder, GetType().Name + ".json");
        File.WriteAllText(path, ToJson());
        Log.Info($"Object exported as JSON to '{path}'");
    }
}
