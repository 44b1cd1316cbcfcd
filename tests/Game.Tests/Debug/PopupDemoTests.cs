namespace Nimbara.Game.Tests.Debug;

public sealed class PopupDemoTests
{
    [Fact]
    public void EveryPressShowsAnotherOneWhileThereIsAPicture()
    {
        using var player = new HeadlessPlayer();
        Scenes.Spawn(new PopUpLayer(PopupTemplates.All));
        var demo = new PopupDemo { PopControl = Scenes.Get<PopUpController>()! };
        demo.ShowMyPopup();
        player.Pass(1);
        Assert.False(player.Sees("Popup Test"));

        Assert.True(Assets.TryLoad<Sprite>("icons/nut", out var nut));
        demo.DemoSprites.Add(nut);
        demo.ShowMyPopup();
        demo.ShowMyPopup();
        player.Pass(1);
        Assert.Equal(2, Scenes.GetAll<PopupDisplay>().Count);
        player.Tap("Yup");
        Assert.Contains(player.LogLines, static line => line.Text == "Success");
    }
}
