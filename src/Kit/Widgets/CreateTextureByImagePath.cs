namespace Nimbara.UI.Util;

public static class CreateTextureByImagePath
{
    /// <param name="filePath">A picture file, such as one of the player's photos.</param>
    /// <param name="thisTexture">The picture, or an empty one.</param>
    /// <returns>Whether there is such a file, and a picture in it.</returns>
    public static bool CreateTextureByPath(string filePath, out Sprite thisTexture)
    {
        var picture = Sprite.FromFile(filePath);
        thisTexture = picture ?? Sprite.Empty(new Vector2(500));
        return picture is not null;
    }
}
