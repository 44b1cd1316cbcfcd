namespace Trelvane.Core.Networking;

public static class RemoteResource
{
    /// <returns>Null when the address does not answer with a picture.</returns>
    public static async Task<Sprite?> GetRemoteTexture(string url) => (await Web.GetPicture(url)).Picture;
}
