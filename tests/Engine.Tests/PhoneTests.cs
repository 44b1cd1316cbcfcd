namespace Nimbara.Engine.Tests;

public sealed class PhoneTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("nimbara-").FullName;
    private readonly List<string> told = [];
    private HeadlessPlayer player;

    public PhoneTests() => player = new HeadlessPlayer(new HeadlessOptions { DataFolder = folder });

    public void Dispose()
    {
        player.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void FixesComeAboutOnceASecondWhenThePhoneHasMovedFarEnough()
    {
        var location = player.Phone.Location;
        player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        location.Moved += fix => told.Add(FormattableString.Invariant($"{fix.Longitude:F4}"));
        location.MoveTo(60, 10);
        location.Heading = 90;
        location.Start(distance: 10);
        Assert.Equal(LocationStatus.Starting, location.Status);
        player.Pass(1.1);
        Assert.Equal(LocationStatus.Running, location.Status);
        player.Pass(3);
        Assert.Equal(["10.0000"], told);

        location.Walk(6);
        player.Pass(6.5);
        Assert.Equal(4, told.Count);
        Assert.Equal(10 + 6.5 * 6 / (111_320 * 0.5), location.Place.Longitude, 5);
        Assert.Equal(60, location.Place.Latitude, 9);
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void NoFixWithoutPermissionOrWithTheServiceOff(bool isAllowed, bool isSwitchedOn)
    {
        var location = player.Phone.Location;
        player.Phone.Permissions.Decide(Permissions.FineLocation, isAllowed ? PermissionAnswer.Granted : PermissionAnswer.Denied);
        location.IsSwitchedOn = isSwitchedOn;
        location.Start();
        player.Pass(2);
        Assert.Equal((LocationStatus.Failed, default), (location.Status, location.LastFix));

        player.Phone.Permissions.Decide(Permissions.FineLocation, PermissionAnswer.Granted);
        location.IsSwitchedOn = true;
        location.Start();
        player.Pass(2);
        Assert.Equal(LocationStatus.Running, location.Status);
    }

    [Fact]
    public void APermissionIsAskedForUntilItIsDecidedForGood()
    {
        var permissions = player.Phone.Permissions;
        foreach (var answer in new[] { PermissionAnswer.Denied, PermissionAnswer.DeniedForGood })
        {
            permissions.Request(Permissions.Camera, given => told.Add($"{given}"));
            Assert.Equal(Permissions.Camera, permissions.Asked);
            permissions.Decide(Permissions.Camera, answer);
        }

        permissions.Request(Permissions.Camera, given => told.Add($"{given}"));
        Assert.Null(permissions.Asked);
        Assert.Equal(["Denied", "DeniedForGood", "DeniedForGood"], told);

        permissions.Decide(Permissions.Camera, PermissionAnswer.Granted);
        Assert.True(permissions.Has(Permissions.Camera));
    }

    [Fact]
    public void NotificationsComeAtTheirTimeIfThePlayerAllowsThem()
    {
        var notifications = player.Phone.Notifications;
        notifications.Delivered += due => told.Add(due.Title);
        notifications.Schedule(Notification(1, "forbidden", 5));
        player.Pass(6);
        player.Phone.Permissions.Decide(Permissions.PostNotifications, PermissionAnswer.Granted);
        notifications.Schedule(Notification(2, "second", 20));
        notifications.Schedule(Notification(3, "cancelled", 12));
        notifications.Schedule(Notification(4, "replaced", 13));
        notifications.Schedule(Notification(4, "first", 14) with { At = Clock.UtcNow.AddSeconds(10) });
        notifications.Cancel(3);
        player.Pass(9);
        Assert.Empty(told);
        player.Pass(20);
        Assert.Equal(["first", "second"], told);
        Assert.Equal(2, notifications.Shown.Count);
        Assert.Empty(notifications.Scheduled);
    }

    [Fact]
    public void ThePhoneRemembersWhileTheProgramIsClosed()
    {
        var phone = player.Phone;
        phone.IsOnline = false;
        phone.Location.MoveTo(60, 190);
        phone.Permissions.Decide(Permissions.PostNotifications, PermissionAnswer.Granted);
        phone.Notifications.Schedule(Notification(1, "meanwhile", 60));
        phone.Notifications.Schedule(Notification(2, "later", 7200));
        var newcomer = new OutsideAccount("Visitor 7", "visitor7@harbour.example");
        phone.Accounts.SignIn("Harbour Account");
        phone.Accounts.Decide(newcomer);
        player.Dispose();

        player = new HeadlessPlayer(new HeadlessOptions { DataFolder = folder, Start = new HeadlessOptions().Start.AddHours(1) });
        phone = player.Phone;
        phone.Notifications.Delivered += due => told.Add(due.Title);
        player.Frame();
        Assert.Equal((false, (60, -170)), (phone.IsOnline, phone.Location.Place));
        Assert.True(phone.Permissions.Has(Permissions.PostNotifications));
        Assert.Contains(newcomer, phone.Accounts.Known);
        Assert.Equal("meanwhile", Assert.Single(phone.Notifications.Shown).Title);
        Assert.Equal("later", Assert.Single(phone.Notifications.Scheduled).Title);
        Assert.Empty(told);
        Assert.Equal("", player.Read());
    }

    [Fact]
    public void ADamagedMemoryDoesNotKeepTheGameFromStarting()
    {
        player.Dispose();
        File.WriteAllText(Path.Combine(folder, "phone.json"), """{ "Latitude": 60, "Notifications": null }""");
        player = new HeadlessPlayer(new HeadlessOptions { DataFolder = folder });
        player.Frame();
        Assert.Empty(player.Phone.Notifications.Scheduled);
        Assert.True(File.Exists(Path.Combine(folder, "phone.json.damaged")));
    }

    private static ScheduledNotification Notification(int id, string title, double seconds) =>
        new(id, "weather", title, "", Clock.Now.AddSeconds(seconds), "");
}
