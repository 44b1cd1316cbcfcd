using System.Numerics;

namespace Nimbara.Game.Tests;

/// <summary>Somebody who presses whatever there is, in any order, on a bad connection and with long breaks.</summary>
public sealed class RestlessPlayerTests : IDisposable
{
    private const int Actions = 250;

    private readonly GameHarness game = GameHarness.Playing();
    private Random chance = new();

    private HeadlessPlayer Player => game.Player;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void CannotBreakTheGame(int seed)
    {
        chance = new Random(seed);
        var done = new List<string>();
        while (done.Count < Actions)
        {
            done.Add(Act());
            var faults = Player.LogLines.Where(static line => line.Level >= LogLevel.Error).Select(static line => line.Text);
            Assert.True(!faults.Any(), $"{string.Join('\n', faults)}\nafter: {string.Join(", ", done.TakeLast(10))}");
        }
    }

    private string Act()
    {
        switch (chance.Next(12))
        {
            case 0:
                Player.PressKey(Key.Escape);
                return "Escape";
            case 1:
                Player.Drag(Anywhere(), Anywhere());
                return "a drag";
            case 2 when Pick<ItemView>(static view => view.HasItem) is { } from && Pick<ItemView>(static view => view.HasItem) is { } to:
                Player.Drag(from.Element, to.Element);
                return "a dragged item";
            case 3:
                Player.Phone.Servers = Player.Phone.Servers is ServerState.Failing ? ServerState.Answering : ServerState.Failing;
                return $"servers {Player.Phone.Servers}";
            case 4:
                Player.SetFocus(false);
                Player.SkipTo(new DateTimeOffset(Clock.Now, TimeSpan.Zero).AddHours(chance.Next(1, 50)));
                Player.SetFocus(true);
                Player.Pass(1);
                return "a break";
            case var _ when Pick<Button>(static button => button.Interactable) is { } button:
                Player.Tap(button.Element);
                return button.Owner.Name;
            default:
                Player.Pass(1);
                return "a pause";
        }
    }

    private Vector2 Anywhere() => new(chance.Next(1080), chance.Next(2340));

    private T? Pick<T>(Func<T, bool> isMeant) where T : Component =>
        Scenes.GetAll<T>().Where(isMeant).ToArray() is { Length: > 0 } all ? all[chance.Next(all.Length)] : null;
}
