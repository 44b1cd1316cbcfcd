namespace Nimbara.Game.Tests.AR;

public sealed class CapturePreviewTests
{
    [Theory]
    [InlineData(540, 1170)]
    [InlineData(1500, 900)]
    [InlineData(700, 585)]
    public void APhotoIsShownAsLargeAsTheWindowAllows(int width, int height)
    {
        using var player = new HeadlessPlayer(new HeadlessOptions { Window = new(width, height) });
        Scenes.Spawn(new Element { Components = { new Canvas() }, Children = { new PhotoCapturePreviewTemplate() } });
        player.Pass(1);
        var print = Canvas.PlaceOnScreen(player.Find("Print")!);
        Assert.InRange(print.Height, 0.55f * height, height);
        Assert.InRange(print.Width, 0, width);
    }
}
