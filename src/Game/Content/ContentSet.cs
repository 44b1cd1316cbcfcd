using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Util;

/// <summary>Chooses between the published content and the one still in development.</summary>
public static class ContentSet
{
    private const string Development = "development";

    /// <summary>Loads a file, or its namesake in the folder "development" beside it while that set is played and has one.</summary>
    public static bool TryLoad<T>(string key, [NotNullWhen(true)] out T? asset) where T : class
    {
        var name = key.LastIndexOf('/') + 1;
        var inDevelopment = $"{key[..name]}{Development}/{key[name..]}";
        return Assets.TryLoad(PrefsUtil.GetBool(PrefsUtil.DEV_STORY) && Assets.Has<T>(inDevelopment) ? inDevelopment : key, out asset);
    }
}
