using System.Text.RegularExpressions;

namespace Nimbara.Story;

/// <summary>Fills in what people say: "{name}", "{location}", and what is marked to stand out.</summary>
public sealed partial class StringSubstitutor
{
    public const string NAME_KEY = "name";

    private const string LogTag = "<color=#00BFFF>[StringSubstitutor]</color>";

    /// <summary>Belongs to the asset, so that values that are set remain when the messenger is destroyed.</summary>
    private readonly Dictionary<string, string> dictionary;
    private readonly PlayerOptions? player = GameStateManager.Instance?.PlayerOptions;

    public StringSubstitutor(StringSubstitutionDictionary asset)
    {
        dictionary = asset.Dictionary;
        Log.Info($"{LogTag} Initialise String Subsitution Dictionary with {dictionary.Count} Values");
        UpdateDictionaryFromPlayerOptions();
        player?.OnSave += UpdateDictionaryFromPlayerOptions;
    }

    /// <summary>An unseen sign after each "&lt;" keeps what the player typed from being read as a tag.</summary>
    public static string AsTyped(string text) => text.Replace("<", "<\u2060");

    /// <summary>No longer follows the player's name.</summary>
    public void Unbind() => player?.OnSave -= UpdateDictionaryFromPlayerOptions;

    public string SubstituteString(string rawString)
    {
        var highlight = $"<color=#{GameParameters.Current.HighlightedStringColor.ToHex()}>";
        var text = rawString;
        var handled = new HashSet<string>();
        foreach (var match in FindBetweenCurlyBracesRegex().EnumerateMatches(rawString))
        {
            var key = rawString.Substring(match.Index, match.Length);
            if (!dictionary.TryGetValue(key, out var value))
                Log.Warning($"StringSubstitutor found string '{key}', but this is not in the dictionary. Did you type the key in wrong?");
            else if (handled.Add(key))
                text = text.Replace($"{{{key}}}", $"{highlight}{value}</color>");
        }

        return text.Replace("<hl>", highlight).Replace("</hl>", "</color>");
    }

    public void UpdateDictionaryFromPlayerOptions()
    {
        if (player is not null)
            dictionary[NAME_KEY] = AsTyped(player.SpokenName);
    }

    public void OnUpdate(NimbaraMessengerStringSubstitutorUpdateEvent e)
    {
        if (!dictionary.ContainsKey(e.Key))
        {
            Log.Error($"{LogTag}Missing Dictionary entry for '{e.Key}'");
            return;
        }

        Log.Info($"{LogTag} Updating Dictionary for key:{e.Key}, value:{e.Value}");
        dictionary[e.Key] = e.Value;
    }

    [GeneratedRegex("(?<={)[^}]+(?=})")]
    internal static partial Regex FindBetweenCurlyBracesRegex();
}
