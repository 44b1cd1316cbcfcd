namespace Nimbara.Game.Tests.Core;

public sealed class AuthServiceTests : IDisposable
{
    private readonly HeadlessPlayer player = new();
    private readonly TestService service = new();
    private readonly List<string> heard = [];

    public AuthServiceTests()
    {
        Scenes.Spawn(new SceneObject { Components = { service } });
        service.UserChanged += (_, before, now) => heard.Add($"{before?.UserId ?? "nobody"} > {now?.UserId ?? "nobody"}");
    }

    public void Dispose() => player.Dispose();

    [Fact]
    public void EachChangeOfTheUserIsToldOnceWithWhoItWasBefore()
    {
        service.Set(new AuthUser { UserId = "sal", Email = "sal@example.org", DisplayName = "Sal" });
        service.Set(new AuthUser { UserId = "sal", Email = "sal@example.org", DisplayName = "Sal" });
        var kept = service.User;
        service.Set(new AuthUser { UserId = "penny" });
        Assert.Equal("penny", kept!.UserId);
        service.Set(null);
        service.Set(null);

        Assert.Equal(["nobody > sal", "sal > penny", "penny > nobody"], heard);
        Assert.DoesNotContain(player.LogLines, line => line.Text.Contains("example.org") || line.Text.Contains("Sal"));
    }

    [Fact]
    public void ListenersOfAMergeRunOneAfterAnotherAndOneMayFail()
    {
        var slow = new TaskCompletionSource();
        service.AccountMergeEnded += async (_, _, _, _, _, _) =>
        {
            await slow.Task;
            heard.Add("first");
        };
        service.AccountMergeEnded += (_, _, _, _, _, _) => throw new InvalidOperationException("second");
        service.AccountMergeEnded += (_, _, _, _, _, _) =>
        {
            heard.Add("third");
            return Task.CompletedTask;
        };

        var told = service.EndMerge();
        player.Frame(3);
        Assert.Empty(heard);

        slow.SetResult();
        player.Until(() => told.IsCompleted);
        Assert.True(told.IsCompletedSuccessfully);
        Assert.Equal(["first", "third"], heard);
    }

    private sealed class TestService : IdleAuthService
    {
        public void Set(AuthUser? user) => SetUser(user);

        public Task EndMerge() => DispatchAccountMergeEnded(AccountMergeStrategy.PreferOurState, AccountMergeResult.Success,
            AccountMergeContext.Runtime, AccountMergePreexistingState.HasState);
    }
}
