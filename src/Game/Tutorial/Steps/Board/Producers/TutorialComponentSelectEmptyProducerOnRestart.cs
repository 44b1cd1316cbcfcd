namespace Nimbara.Tutorial;

/// <summary>Selects a producer that has given all again.</summary>
public sealed class TutorialComponentSelectEmptyProducerOnRestart : TutorialSelectionOnRestart
{
    protected override bool IsMeant(ItemController item) => item is { Model.IsProducer: true, HasProducedItems: false };
}
