using System.Text.Json.Nodes;

namespace Drennic.Cloud;

/// <summary>Functions that the back end runs for the game.</summary>
public interface ICloudFunctions
{
    /// <param name="name">Which one.</param>
    /// <param name="parameters">Taken as they are at the moment of the call.</param>
    /// <returns>What it replies; fails when it cannot be reached or refuses.</returns>
    Task<JsonNode?> Call(string name, IReadOnlyDictionary<string, object> parameters);
}
