namespace Drennic.Merge;

/// <summary>The merge items that the player has discovered.</summary>
public sealed class ItemProgressionState : FeatureState<V1.ItemProgression>
{
    public List<ItemID> itemProgression { get; set; } = [];

    public override V1.ItemProgression ToProtoBufV1() => new()
    {
        item_progression = [.. itemProgression.Select(item => (V1.ItemID)item)],
    };
}
