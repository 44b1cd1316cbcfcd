namespace Trelvane.Core.Networking;

public static class RemoteResource
{
    /// <returns>The picture, or null if there is none at this address.</returns>
    public static async Task<Sprite?> GetRemoteTexture(string url) => (await Web.GetPicture(url)).Picture;

    /// <returns>The picture, or null if the document is none. Fails if the repository has no such document.</returns>
    public static async Task<Sprite?> GetRemoteTexture(ARepository repo, string resourceId)
    {
        var file = new MemoryStream();
        await repo.FetchIntoStreamAsync(resourceId, file);
        return Sprite.FromBytes(resourceId, file.ToArray());
    }
}
