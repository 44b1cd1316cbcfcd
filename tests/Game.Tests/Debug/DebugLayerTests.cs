namespace Nimbara.Game.Tests.Debug;

public sealed class DebugLayerTests
{
    private static readonly Vector2 strip = new(540, 2330);

    [Fact]
    public void OnlyDevelopersWakeItWithALongPress()
    {
        using var game = GameHarness.Playing();
        var player = game.Player;
        Hold(player, 6);
        Assert.False(player.Sees("GameService"));

        SignIn(player, "Nell Harrow", "nell@harbour.example");
        Hold(player, 6);
        Assert.False(player.Sees("GameService"));

        AuthService.Instance!.BeginLogOut();
        player.Until(() => AuthService.Instance.User is null);
        SignIn(player, "Ines Weller", "ines@nimbara.example");
        Hold(player, 4);
        Assert.False(player.Sees("GameService"));
        Hold(player, 6);
        Assert.True(player.Sees("GameService"));
        Hold(player, 6);
        Assert.False(player.Sees("GameService"));
    }

    private static void Hold(HeadlessPlayer player, double seconds)
    {
        player.Press(strip);
        player.Pass(seconds);
        player.Release();
        player.Pass(1);
    }

    private static void SignIn(HeadlessPlayer player, string name, string address)
    {
        if (AuthService.Instance!.User is null)
            AuthService.Instance.BeginCreateAccount(AuthProviderId.Google);
        else
            AuthService.Instance.BeginUpgradeAnonymousAccount(AuthProviderId.Google, static () => Task.FromResult(AccountMergeStrategy.PreferOurState), AccountMergeContext.Runtime, AccountMergePreexistingState.HasState);
        player.Until(() => player.Phone.Accounts.Asked is not null);
        player.Phone.Accounts.Decide(new OutsideAccount(name, address));
        player.Until(() => AuthService.Instance.User is { IsAnonymous: false });
        player.Pass(1);
    }
}
