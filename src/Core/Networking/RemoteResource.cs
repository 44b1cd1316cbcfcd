namespace Trelvane.Core.Networking;

public static class RemoteResource
{
    /// <returns>The picture, or null if there is none at this address.</returns>
    public static async Task<Sprite?> GetRemoteTexture(string url) => (await Web.GetPicture(url)).Picture;
}
