namespace Nimbara.Game.Tests.Debug;

public sealed class FunctionTesterTests
{
    [Fact]
    public void CallsWhatIsChosenAndSaysWhatWentWrong()
    {
        using var game = GameHarness.Playing();
        EventManager.TriggerEvent(new PopupShowEvent(PopupTemplateType.CloudFunctionTester));
        game.Player.Pass(1);
        var tester = Scenes.Get<CloudFunctionTesterPopup>()!;
        var (red, black) = (new Color(1, 0, 0), Color.Black);
        Assert.Equal([red, red, black, black, black], Tags());

        tester.FunctionSelectDropDown.Value = 3;
        Assert.Equal([black, black, red, black, black], Tags());

        tester.FunctionSelectDropDown.Value = 4;
        Assert.Equal("False", Call());

        // A score has to be a number.
        tester.FunctionSelectDropDown.Value = 2;
        Assert.Contains(nameof(FormatException), Call());

        game.Player.Phone.IsOnline = false;
        tester.FunctionSelectDropDown.Value = 4;
        Assert.Contains("cannot be reached", Call());

        Color[] Tags() => [tester.PlayerID.Tag.Color, tester.PlayerName.Tag.Color, tester.GroupID.Tag.Color, tester.Score.Tag.Color, tester.Profanity.Tag.Color];

        string Call()
        {
            game.Player.Tap("Call");
            game.Player.Until(() => tester.ResultOutput.Text is not "Waiting ...");
            return tester.ResultOutput.Text;
        }
    }
}
