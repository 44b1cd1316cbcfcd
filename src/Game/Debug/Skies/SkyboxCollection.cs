namespace Drennic.Rendering.Data;

/// <summary>Skies to choose from.</summary>
public sealed class SkyboxCollection
{
    public string CollectionName { get; init; } = "";

    public List<SkyboxDefinition> skyboxes { get; init; } = [];
}

/// <param name="name">As it is offered.</param>
/// <param name="asset">The picture of the whole sky: round the horizon from left to right.</param>
public sealed record SkyboxDefinition(string name, string asset);
