namespace Nimbara.Shop;

/// <summary>A picture that is published with an offer.</summary>
internal static class RemotePicture
{
    /// <summary>Fetches a picture into its place, which stays empty until then.</summary>
    /// <param name="address">Without one, the place keeps what it shows.</param>
    /// <param name="image">The place.</param>
    /// <param name="loading">Shown meanwhile.</param>
    /// <param name="isWanted">Asked when the picture is there: the place may have got another one to show.</param>
    public static async Task Show(string address, Picture image, SceneObject? loading = null, Func<bool>? isWanted = null)
    {
        loading?.Active = address.Length > 0;
        image.Owner.Active = address.Length == 0;
        if (address.Length == 0)
            return;
        var picture = await RemoteResource.GetRemoteTexture(address);
        if (!image.Exists() || isWanted?.Invoke() == false)
            return;
        // What could not be fetched leaves the item's own picture.
        if (picture is not null)
            image.Sprite = picture;
        loading?.Active = false;
        image.Owner.Active = true;
    }
}
