namespace Nimbara.AssetManagement;

/// <summary>What is authored of the board and the story, read and checked while the game starts.</summary>
public sealed class AuthoredContent : Singleton<AuthoredContent>
{
    private AuthoredContent(MergeContent merge, StoryContent story) => (Merge, Story) = (merge, story);

    public MergeContent Merge { get; }

    public StoryContent Story { get; }

    /// <exception cref="DefinitionException">A file is missing, or something in it is wrong.</exception>
    public static AuthoredContent Load()
    {
        var merge = MergeContent.Load();
        var trees = merge.MergeGridModel.MergeTreeModelList;
        var content = new AuthoredContent(merge, StoryContent.Load(trees));
        string[] faults =
        [
            .. MergeContentRules.FindFaults(merge),
            .. StoryContentRules.FindFaults(content.Story.Story, trees, content.Story.CompanionMissions),
            .. TutorialContentRules.FindFaults(TutorialModel.Load(isDevelopment: false), content.Story.Story, trees),
            .. CreatureContentRules.FindFaults(CreatureModelCollection.Load(), FlightPlan.Load()),
        ];
        return faults.Length == 0 ? content : throw new DefinitionException(string.Join('\n', faults));
    }
}
