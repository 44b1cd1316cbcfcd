using System.Text.Json;
using System.Text.Json.Serialization;

namespace Trelvane.Core.Util;

/// <summary>A configuration value that arrives as a JSON object; its members are named as in the class.</summary>
public abstract class JsonConfigObject
{
    /// <summary>Only with this a remote object takes the place of the authored one.</summary>
    public bool IsOverrideEnabled { get; set; }

    public string ToJson() => JsonSerializer.Serialize(this, GetType(), RemoteJson.Indented);

    /// <summary>Writes the object to the data folder, as a start for a remote value.</summary>
    public void ExportAsJSON()
    {
        var path = Path.Combine(App.DataFolder, GetType().Name + ".json");
        File.WriteAllText(path, ToJson());
        Log.Info($"Object exported as JSON to '{path}'");
    }
}
