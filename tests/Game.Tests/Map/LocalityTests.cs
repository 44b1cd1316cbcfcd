namespace Nimbara.Game.Tests.Maps;

public sealed class LocalityTests
{
    [Fact]
    public void TellsTheStoryNowAndThenWhereThePlayerIs()
    {
        using var game = new MapPlayer();
        game.Hear<NimbaraMessengerStringSubstitutorUpdateEvent>(static e => $"{e.Key} {e.Value}");
        game.Open();
        game.Player.Pass(1);
        Assert.Equal(["location Biscuit End"], game.Heard);

        game.GoTo(51.4941, -0.1403);
        Assert.Single(game.Heard);

        // A quiet stretch is not made up for.
        game.Player.Phone.Location.IsSwitchedOn = false;
        game.Player.Pass(700);
        game.Player.Phone.Location.IsSwitchedOn = true;
        game.Player.Pass(5);
        Assert.Equal("location Long Yawning", game.Heard[1]);
        Assert.Equal(2, game.Heard.Count);

        // Where nobody has named anything, the town has to do.
        game.GoTo(-10, 20);
        game.Player.Pass(301);
        Assert.Equal("location " + Gazetteer.Find(Spot.At(new GeoCoordinate(-10, 20))).Town, game.Heard[2]);
    }
}
