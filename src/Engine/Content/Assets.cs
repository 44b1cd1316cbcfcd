using System.Diagnostics.CodeAnalysis;

namespace Nimbara.Engine;

/// <summary>
/// Authored content by key: sprites, figures, texts, templates, shaders, and any class that a JSON file describes.
/// A key is a file's name without its extension, and as much of its path as makes it unique: "terms", "documents/terms";
/// "Sheet[sprite]" is a sprite in the folder "Sheet". Each asset is loaded once and shared.
/// A missing or broken one is reported once, and the caller gets "not found".
/// </summary>
public static class Assets
{
    private static AssetCatalogue Catalogue => Runtime.Current.Assets;

    /// <summary>
    /// An asset could not be loaded: its key, and the reason, or null if it does not exist. May be raised on any thread.
    /// The log only gets a warning when nobody listens here.
    /// </summary>
    public static event Action<string, Exception?>? Failed
    {
        add => Catalogue.Failed += value;
        remove => Catalogue.Failed -= value;
    }

    /// <summary>Adds a folder of assets to "content" next to the program.</summary>
    public static void AddFolder(string folder) => Catalogue.AddFolder(folder);

    public static void AddTemplate(string key, Func<SceneObject> build, params string[] labels) => Catalogue.AddTemplate(key, build, labels);

    /// <summary>Whether it exists, without loading it. A figure has to be as long as it says, too.</summary>
    public static bool Has<T>(string key) where T : class => Catalogue.Has<T>(key);

    /// <summary>Whether <see cref="TryLoad"/> has no file left to read.</summary>
    internal static bool IsRead<T>(string key) where T : class => Catalogue.IsRead<T>(key);

    public static bool TryLoad<T>(string key, [NotNullWhen(true)] out T? asset) where T : class =>
        (asset = Catalogue.Load<T>(key)) is not null;

    /// <summary>Loads on another thread; ends in a later frame, with null if there is no such asset.</summary>
    public static Task<T?> LoadAsync<T>(string key) where T : class
    {
        var catalogue = Catalogue;
        return Runtime.Current.Workers.Run(() => catalogue.Load<T>(key));
    }

    /// <summary>
    /// Reads all pictures of these folders on another thread, so that the first screen that shows them opens as quickly as
    /// later ones. Does nothing without a window.
    /// </summary>
    public static void PreparePictures(params ReadOnlySpan<string> folders)
    {
        if (Camera.HasPicture)
            Catalogue.ReadPictures(folders);
    }

    /// <summary>Creates an object from a template, outside of any scene; null if there is no such template.</summary>
    public static SceneObject? Build(string template) => Catalogue.Load<Func<SceneObject>>(template)?.Invoke();

    /// <summary>The templates with this label, and the files in folders with this name.</summary>
    public static IReadOnlyList<string> KeysWithLabel(string label) => Catalogue.KeysWithLabel(label);
}
