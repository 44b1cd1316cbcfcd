using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Story;

/// <summary>The chapters of the story, in order.</summary>
public sealed class StoryModel : Model
{
    public IReadOnlyList<ChapterModel> Chapters { get; init; } = [];

    /// <summary>What the missions give, for players who have passed one and lack something of it.</summary>
    public List<MissionRewardLookup> MissionRewardsReference { get; init; } = [];

    public bool TryFindChapter(string? id, [NotNullWhen(true)] out ChapterModel? chapter)
    {
        chapter = string.IsNullOrEmpty(id) ? null : Chapters.FirstOrDefault(candidate => candidate.ChapterID == id);
        return chapter is not null;
    }

    /// <returns>Null after the last one.</returns>
    public ChapterModel? GetNextChapter(ChapterModel chapter) =>
        Chapters.SkipWhile(candidate => candidate != chapter).Skip(1).FirstOrDefault();
}
