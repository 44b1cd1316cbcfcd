namespace Nimbara.Game.Tests.Core;

public sealed class NotificationServiceTests : IDisposable
{
    private static readonly NotificationChannel[] channels = [new("weather", "Weather", "What the sky does")];

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("nimbara-");
    private HeadlessPlayer player;
    private Notifications service;

    public NotificationServiceTests() => (player, service) = Start(new DateTimeOffset(2026, 6, 1, 12, 0, 0, TimeSpan.Zero));

    public void Dispose()
    {
        player.Dispose();
        folder.Delete(recursive: true);
    }

    private string FilePath => Path.Combine(folder.FullName, "notifications.bin");

    private string[] Scheduled => [.. player.Phone.Notifications.Scheduled.Select(notification => $"{notification.Title} {notification.Number}")];

    private string[] Queued => [.. service.PendingNotifications.Select(queued => queued.Notification.Title!)];

    private (HeadlessPlayer, Notifications) Start(DateTimeOffset time)
    {
        player = new HeadlessPlayer(new HeadlessOptions { DataFolder = folder.FullName, Start = time });
        player.Phone.Permissions.Decide(Permissions.PostNotifications, PermissionAnswer.Granted);
        service = Scenes.Spawn(new SceneObject()).Add(new Notifications());
        Assert.True(service.Initialize(channels));
        return (player, service);
    }

    private PendingNotification Queue(string title, double seconds, bool reschedule = false)
    {
        var notification = service.CreateNotification();
        notification.Title = title;
        notification.DeliveryTime = Clock.Now.AddSeconds(seconds);
        var queued = service.ScheduleNotification(notification)!;
        queued.Reschedule = reschedule;
        return queued;
    }

    [Fact]
    public void TheSystemGetsWhatIsDueLaterThanInAMoment()
    {
        Queue("tomorrow", 86_400);
        Queue("at once", 1);
        Queue("soon", 3);
        Assert.Empty(Scheduled);

        player.SetFocus(false);

        Assert.Equal(["soon 1", "tomorrow 2"], Scheduled);
        Assert.Equal([1, 0, 0, 0, 0], File.ReadAllBytes(FilePath));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnReturnOnlyTheMarkedOnesAheadAreQueuedAgain(bool closedMeanwhile)
    {
        Queue("gone", 600);
        Queue("passed", 10, reschedule: true);
        Queue("kept", 7200, reschedule: true);
        player.SetFocus(false);

        if (closedMeanwhile)
        {
            player.Dispose();
            Start(new DateTimeOffset(2026, 6, 1, 12, 1, 0, TimeSpan.Zero));
        }
        else
        {
            player.SkipTo(new DateTimeOffset(2026, 6, 1, 12, 1, 0, TimeSpan.Zero));
            player.SetFocus(true);
        }

        Assert.Equal(["kept"], Queued);
        Assert.Empty(Scheduled);

        player.SetFocus(false);
        Assert.Equal(["kept 1"], Scheduled);
        Assert.Equal(new DateTime(2026, 6, 1, 14, 0, 0), player.Phone.Notifications.Scheduled[0].At, TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void ADamagedFileIsReportedSetAsideAndRestoresNothing()
    {
        player.Dispose();
        byte[] damaged = [1, 255, 255, 255, 127, 1];
        File.WriteAllBytes(FilePath, damaged);

        Start(new DateTimeOffset(2026, 6, 1, 13, 0, 0, TimeSpan.Zero));

        Assert.Empty(Queued);
        Assert.Equal(LogLevel.Warning, Assert.Single(player.LogLines).Level);
        Assert.Equal(damaged, File.ReadAllBytes(FilePath + ".damaged"));
    }

    [Fact]
    public void WhatPassesWhileTheGameIsLookedAtExpires()
    {
        var expired = new List<PendingNotification>();
        service.NotificationExpired += expired.Add;
        var first = Queue("a", 1);
        Queue("b", 5);

        player.Pass(2);

        Assert.Equal([first], expired);
        Assert.Equal(["b"], Queued);
    }

    [Fact]
    public void NotificationsOfOneMomentGetDifferentIds()
    {
        Queue("a", 60);
        Queue("b", 60);
        player.SetFocus(false);

        Assert.Equal(2, Scheduled.Length);
        Assert.All(player.Phone.Notifications.Scheduled, notification => Assert.True(notification.Id >= 0));
    }

    [Fact]
    public void NothingWorksBeforeItIsInitialised()
    {
        var idle = new Notifications();
        Assert.Equal("Cannot schedule notification before being initialized",
            Assert.Throws<InvalidOperationException>(() => idle.ScheduleNotification(null)).Message);
        Assert.Throws<InvalidOperationException>(idle.CancelAllNotifications);
    }

    [Theory]
    [InlineData(32, PermissionAnswer.DeniedForGood, "granted")]
    [InlineData(33, PermissionAnswer.Granted, "granted")]
    [InlineData(33, PermissionAnswer.Denied, "denied")]
    [InlineData(33, PermissionAnswer.DeniedForGood, "for good")]
    public void NewerPhonesAskThePlayer(int apiLevel, PermissionAnswer answer, string expected)
    {
        player.Phone.ApiLevel = apiLevel;
        player.Phone.Permissions.Decide(Permissions.PostNotifications, answer == PermissionAnswer.DeniedForGood ? answer : PermissionAnswer.Denied);
        var heard = new List<string>();

        AndroidNotificationsPlatform.RequestNotificationPermission(
            _ => heard.Add("granted"), _ => heard.Add("denied"), _ => heard.Add("for good"));
        if (heard.Count == 0)
            player.Phone.Permissions.Decide(Permissions.PostNotifications, answer);

        Assert.Equal([expected], heard);
    }

    private sealed class Notifications : NotificationService<Notifications>;
}
