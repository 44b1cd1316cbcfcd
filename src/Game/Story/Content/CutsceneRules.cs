using System.Text.RegularExpressions;

namespace Nimbara.Story;

/// <summary>Checks that conversations can be read. Each fault names its message.</summary>
public static class CutsceneRules
{
    public static IEnumerable<string> FindFaults(IEnumerable<CutsceneModel> cutscenes)
    {
        var known = Definitions.Read<StringSubstitutionDictionary>(StringSubstitutionDictionary.Key).Dictionary;
        return cutscenes.SelectMany(cutscene => FindFaults(cutscene, known));
    }

    private static IEnumerable<string> FindFaults(CutsceneModel cutscene, IReadOnlyDictionary<string, string> known)
    {
        if (cutscene.Exposition is not [{ MessageType: not MessageType.None }, ..])
            yield return $"{cutscene}: it begins in no chat.";
        foreach (var (index, message) in cutscene.Exposition.Index())
        {
            foreach (var fault in FindFaults(message, known))
                yield return $"{cutscene}, message {index + 1}: {fault}";
        }
    }

    private static IEnumerable<string> FindFaults(MessageData message, IReadOnlyDictionary<string, string> known)
    {
        if (message.Character is { } speaker && !Assets.Has<Sprite>(speaker.PortraitKey(message.Expression)))
            yield return $"{speaker.DisplayName} has no such face.";
        if (message.HasImage != (message.Message.Length == 0))
            yield return "it is either a picture or words.";
        if (message.HasImage && !Assets.Has<Sprite>(message.ImageAssetKey))
            yield return $"there is no picture {message.ImageAssetKey}.";
        if (message.HasAudio && !Sounds.Has(message.AudioAsset))
            yield return $"nobody recorded {message.AudioAsset}.";

        var responses = message.messageResponseData;
        if (responses.Responses.Count > NimbaraMessenger.MAX_NUMBER_OF_RESPONSE_BUTTONS)
            yield return "there is no room for so many answers.";
        if (responses.PopupOnResponse.Length > 0 && !Enum.GetNames<PopupTemplateType>().Contains(responses.PopupOnResponse))
            yield return $"there is no pop-up {responses.PopupOnResponse}.";

        foreach (var text in responses.Responses.Append(message.Message))
        {
            foreach (Match key in StringSubstitutor.FindBetweenCurlyBracesRegex().Matches(text))
            {
                if (key.Value != StringSubstitutor.NAME_KEY && !known.ContainsKey(key.Value))
                    yield return $"nothing is known of {{{key.Value}}}.";
            }
        }
    }
}
