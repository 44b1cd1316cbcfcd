using System.Net;
using Nimbara.Game.Tests.Services;

namespace Nimbara.Game.Tests.Startup;

public sealed class StartupCheckTests : IDisposable
{
    private readonly HeadlessPlayer player = new(new HeadlessOptions { Network = new Server() });
    private readonly Element screens = Scenes.Spawn(new Element { Components = { new Canvas() } });

    public void Dispose()
    {
        EventManager.ClearAllEvents();
        player.Dispose();
    }

    private T Begin<T>(T step, SceneObject screen) where T : GameInitStep
    {
        screens.Children.Add(screen);
        Scenes.Spawn(new SceneObject { Components = { step } });
        player.Frame(3);
        return step;
    }

    [Theory]
    [InlineData(true, null, StepStatus.COMPLETE)]
    [InlineData(false, null, StepStatus.FAILED)]
    [InlineData(true, "https://example.org/200", StepStatus.COMPLETE)]
    [InlineData(true, "https://example.org/404", StepStatus.FAILED)]
    [InlineData(true, "https://nowhere.example/", StepStatus.FAILED)]
    [InlineData(true, "no address", StepStatus.FAILED)]
    public void TheGameNeedsAConnection(bool isOnline, string? probe, StepStatus expected)
    {
        player.Phone.IsOnline = isOnline;
        var offline = StartScreens.Offline().Owner;

        var step = Begin(new InitPreFlightCheck
        {
            OfflineUIPrompt = offline, VerifyServerEnable = probe is not null, VerifyServerUrl = probe ?? "", VerifyServerHeaderOnly = true,
        }, offline);

        Assert.Equal(expected, step.Status);
        Assert.Equal(expected == StepStatus.FAILED, offline.Active);
    }

    [Fact]
    public void AsksForTheLocationUntilThePlayerAllowsIt()
    {
        var events = new HeardEvents();
        var popUp = StartScreens.Location();
        var step = Begin(new MandatoryPermissionRequestInitStep { PermissionsDisclaimerPopUp = popUp }, popUp.Owner);
        Assert.False(popUp.Owner.Active);

        EventManager.TriggerEvent(new ContentDownloadNotRequiredEvent());
        player.Frame(3);
        player.Tap("Continue");
        player.Tap("Not now");
        player.Pass(0.5);
        player.Tap("Continue");
        player.Pass(0.5);
        player.Tap("Never");
        Assert.False(player.Sees("Continue"));

        player.Pass(0.5);
        player.Tap("Go to settings");
        Assert.NotNull(player.Phone.Pages.Open);
        player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        player.Phone.Pages.Close();
        player.Pass(0.5);
        player.Tap("Continue");

        Assert.Equal(StepStatus.COMPLETE, step.Status);
        Assert.False(popUp.Owner.Active);
        const string requested = "permission_requested permission_name=android.permission.ACCESS_FINE_LOCATION permission_result=";
        Assert.Equal(
            ["permission_location_denied", requested + 0, "permission_location_denied", requested + 0, "permission_location_granted", requested + 1],
            events.Lines);
        Assert.DoesNotContain(player.LogLines, line => line.Level > LogLevel.Information);
    }

    [Fact]
    public void WaitsUntilThePhoneTellsWhereItIs()
    {
        player.Phone.Location.IsSwitchedOn = false;
        var popUp = StartScreens.LocationServices();
        var step = Begin(new DeviceLocationServicesCheckInitStep { LocationServicesPopUp = popUp }, popUp.Owner);

        player.Tap("Open settings");
        player.Frame();
        player.Phone.Pages.Close();
        player.Frame(2);
        Assert.Equal(StepStatus.ACTIVE, step.Status);

        player.Tap("Open settings");
        player.Frame();
        player.Phone.Location.IsSwitchedOn = true;
        player.Phone.Pages.Close();
        player.Frame(2);
        Assert.Equal(StepStatus.COMPLETE, step.Status);
        Assert.False(popUp.Owner.Active);
    }

    [Fact]
    public void GoesOnWhenTheLocationIsSwitchedOnBesideTheGame()
    {
        player.Phone.Location.IsSwitchedOn = false;
        var popUp = StartScreens.LocationServices();
        var step = Begin(new DeviceLocationServicesCheckInitStep { LocationServicesPopUp = popUp }, popUp.Owner);
        player.Phone.Location.IsSwitchedOn = true;
        player.Frame(2);
        Assert.Equal(StepStatus.COMPLETE, step.Status);
    }

    private sealed class Server : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
            request.RequestUri!.Host == "example.org"
                ? Task.FromResult(new HttpResponseMessage((HttpStatusCode)int.Parse(request.RequestUri.AbsolutePath[1..])))
                : throw new HttpRequestException("No such host.");
    }
}
