namespace Nimbara.UI.Util;

/// <summary>Makes a picture as wide as something else, without distorting it.</summary>
public sealed class ImageNativeAspectWidthFitterUtil(Picture image, Element targetWidthRect) : Component
{
    private bool isFitted = true;

    public void SetNativeSizeAndScaleToFitWidth()
    {
        image.UseNativeSize();
        isFitted = false;
        Fit();
    }

    protected override void OnLateUpdate() => Fit();

    /// <summary>Before its first layout, the target has no width yet.</summary>
    private void Fit()
    {
        if (isFitted || targetWidthRect.Width <= 0)
            return;
        image.Element.Size *= targetWidthRect.Width / image.Element.Size.X;
        isFitted = true;
    }
}
