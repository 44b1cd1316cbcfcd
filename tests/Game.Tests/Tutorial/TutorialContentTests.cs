using static Nimbara.Tutorial.TutorialSequenceID;
using static Nimbara.Tutorial.TutorialStepType;

namespace Nimbara.Game.Tests.Tutorials;

public sealed class TutorialContentTests : ContentTests
{
    [Theory]
    [InlineData(UNDEFINED, "", "", "nobody knows what to do.")]
    [InlineData(CHECK_MISSION_COMPLETED, "C009_M09", "", "there is no mission \"C009_M09\".")]
    [InlineData(CUTSCENE_COMPLETE, "Soup", "", "no mission begins with \"Soup\".")]
    [InlineData(MERGE_ITEMS_WITH_ID, "soup_1", "", "there is no item \"soup_1\".")]
    [InlineData(HAS_AMOUNT_OF_ITEM, "soup", "1", "there is no item \"soup\".")]
    [InlineData(HAS_AMOUNT_OF_ITEM, "wellies", "a few", "\"a few\" is no number of items.")]
    [InlineData(PRODUCE_ITEMS, "2", "soup_1", "there is no producer \"soup_1\".")]
    [InlineData(TAP_CHEST, "0", "", "\"0\" is no number of items.")]
    [InlineData(AWARD_GEMS, "", "", "\"\" is no number of crystals.")]
    [InlineData(TAP_ANYWHERE, "soon", "", "\"soon\" is no time in seconds.")]
    [InlineData(SELECT_POI, "soup", "", "nobody points out a \"soup\".")]
    public void SaysWhereAStepWouldNeverEnd(TutorialStepType type, string arg1, string arg2, string fault)
    {
        var tutorial = new TutorialModel
        {
            Sequences = [new TutorialSequence { ID = MERGE_SEQUENCE, Steps = [new() { stepType = MERGE_OPEN }, new() { stepType = type, Arg1 = arg1, Arg2 = arg2 }] }],
        };
        Assert.Equal([$"tutorial, MERGE_SEQUENCE, step 2, {type}: {fault}"], TutorialContentRules.FindFaults(tutorial, new StoryModel(), Trees));
    }

    [Fact]
    public void SaysWhichSequenceWouldNeverBegin()
    {
        var tutorial = new TutorialModel
        {
            Sequences =
            [
                new TutorialSequence { ID = SHOP_SEQUENCE, TutorialRequirements = [INTRO_SEQUENCE] },
                new TutorialSequence { ID = INTRO_SEQUENCE },
                new TutorialSequence { ID = INTRO_SEQUENCE },
                new TutorialSequence { ID = CHEST_SEQUENCE, IsEnabled = false },
                new TutorialSequence { ID = BUBBLE_SEQUENCE, TutorialRequirements = [CHEST_SEQUENCE] },
                new TutorialSequence { ID = ENERGY_SEQUENCE, TutorialRequirements = [ENERGY_SEQUENCE] },
            ],
        };
        Assert.Equal(
        [
            "tutorial, INTRO_SEQUENCE: there are several.",
            "tutorial, BUBBLE_SEQUENCE: it waits for what never ends.",
            "tutorial, ENERGY_SEQUENCE: it waits for what never ends.",
        ], TutorialContentRules.FindFaults(tutorial, new StoryModel(), Trees));
    }
}
