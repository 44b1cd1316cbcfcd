namespace Nimbara.UI.Util;

/// <summary>Makes a picture as wide as something else, without distorting it.</summary>
public sealed class ImageNativeAspectWidthFitterUtil(Picture image, Element targetWidthRect) : Component
{
    public void SetNativeSizeAndScaleToFitWidth()
    {
        image.UseNativeSize();
        image.Element.Size *= targetWidthRect.Width / image.Element.Size.X;
    }
}
