namespace Nimbara.Debug;

public sealed class CreatureCheatsTemplate : PopupFrame
{
    public CreatureCheatsTemplate()
    {
        var species = new ToolChoice("Species");
        var (levelUp, maxLevel, traits) = (new ToolAction("Level up"), new ToolAction("Max level", ButtonTone.Ink), new ToolAction("Unlock all traits", ButtonTone.Ink));
        var card = new ToolCard("Any giant", species, levelUp, maxLevel, traits);
        Show(card, card.Title);
        Components.Add(new CreatureLevelUpDebugPopupUp
        {
            CreatureTypeDropdown = species.DropDown, LevelUpButton = levelUp.Button, MaxLevelButton = maxLevel.Button, UnlockAllTraitsButton = traits.Button,
        });
    }
}
