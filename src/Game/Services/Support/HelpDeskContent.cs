namespace Nimbara.HelpDesk;

/// <summary>The help desk's questions and answers.</summary>
public sealed class HelpDeskContent
{
    public string Greeting { get; init; } = "";

    /// <summary>To the first message. There are no others: nobody sits at the desk.</summary>
    public string FirstAnswer { get; init; } = "";

    public List<HelpQuestion> Questions { get; init; } = [];

    /// <summary>Somebody of the office, with their colours.</summary>
    internal static CharacterModel Find(CharacterType type) =>
        Assets.TryLoad<CharacterModelList>("story/characters", out var all) && all.TryFindCharacter(type, out var character) ? character : new CharacterModel { CharacterType = type };
}

/// <param name="Question">In the player's words.</param>
/// <param name="Answer">In the words of the person who gives it.</param>
/// <param name="By">The person who answers.</param>
public sealed record HelpQuestion(string Question, string Answer, CharacterType By);
