namespace Nimbara.Story;

/// <summary>Chat messages that are played in order.</summary>
public sealed class CutsceneModel : Model
{
    public string Name { get; init; } = "";

    public List<MessageData> Exposition { get; init; } = [];

    public override string ToString() => Name;
}
