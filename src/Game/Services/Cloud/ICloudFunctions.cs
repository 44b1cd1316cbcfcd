using System.Text.Json.Nodes;

namespace Drennic.Cloud;

/// <summary>Functions that the back end runs for the game.</summary>
public interface ICloudFunctions
{
    /// <param name="name">Which one.</param>
    /// <param name="parameters">Copied at the moment of the call.</param>
    /// <returns>The reply. The task fails when the back end is out of reach or refuses.</returns>
    Task<JsonNode?> Call(string name, IReadOnlyDictionary<string, object> parameters);
}
