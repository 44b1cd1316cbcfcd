using Drennic.Events;
using Nimbara.Config;
using Trelvane.Core.Events;

namespace Nimbara.Game.Tests.Story;

public sealed class IntroTests
{
    [Fact]
    public void ThePublishedIntroPlaysToItsEnd()
    {
        using var game = GameHarness.Playing();
        var ends = 0;

        EventManager.TriggerEvent(new CoreShowIntroVideoEvent(ConfigService.Instance!.Get<string>(ConfigKey.IntroVideoUrl)!, () => ends++));
        game.Player.Until(() => game.Player.Sees("They say it is only weather."));
        Assert.Equal(0, ends);
        game.Player.Until(() => ends > 0, seconds: 20);
        Assert.False(game.Player.Sees("They say it is only weather."));
    }
}
