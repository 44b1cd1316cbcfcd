using Nimbara.Game.Tests.Merge;

namespace Nimbara.Game.Tests.Shop;

/// <summary>A small shop over a real wallet, board and saved game.</summary>
public sealed class ShopTests : IDisposable
{
    private static readonly ShopID boots = new("daily", "boots");
    private static readonly ShopID bundle = new("offers", "bundle");
    private static readonly ShopID endless = new("daily", "endless");

    private readonly DirectoryInfo dataFolder = Directory.CreateTempSubdirectory("nimbara-shop-");
    private readonly List<RewardEvent> sold = [];
    private BoardGame game;
    private ShopController shop;

    public ShopTests() => (game, shop) = Open(Catalogue());

    public void Dispose()
    {
        game.Dispose();
        dataFolder.Delete(recursive: true);
    }

    private static ShopModel Catalogue(int hours = 24, string extra = "", string without = "", params int[] costs)
    {
        var items = new List<ShopItemDefinition>
        {
            Item(boots, 2, new CurrencyAmount(CurrencyType.COMMON, 30)), Item(endless, -1, new CurrencyAmount(CurrencyType.COMMON, 1)),
        };
        if (extra.Length > 0)
            items.Add(Item(new ShopID("daily", extra), 1, default));
        items.RemoveAll(item => item.itemShopID.ItemID == without);
        return new ShopModel
        {
            ShopGroups =
            {
                new ShopGroupDefinition
                {
                    groupShopID = new("daily", ""), Refresh_Hours = hours, ShopItems = items,
                    RefreshCost = [.. (costs is [] ? [50, 100, 200] : costs).Select(cost => new CurrencyAmount(CurrencyType.PREMIUM, cost))],
                },
                new ShopGroupDefinition { groupShopID = new("offers", ""), ShopItems = { Item(bundle, 1, new CurrencyAmount(CurrencyType.PREMIUM, 5), isBundle: true) } },
            },
        };
    }

    private static ShopItemDefinition Item(ShopID id, int stock, CurrencyAmount price, bool isBundle = false) => new()
    {
        itemShopID = id, stockAmount = stock, Price = price, items = { new Reward(RewardType.MERGE_ITEM, 1, "tea") },
        ShopItemAsset = "tea_4", IsBundleItem = isBundle, IsOneTimeOfferShopItem = isBundle,
    };

    private (BoardGame, ShopController) Open(ShopModel catalogue, DateTimeOffset? start = null)
    {
        game = new BoardGame(new HeadlessOptions { DataFolder = dataFolder.FullName, Start = start ?? new(2026, 6, 1, 9, 0, 0, TimeSpan.Zero) });
        game.Player.Pass(0.1);
        EventManager.SubscribeEventListener<RewardEvent>(sold.Add);
        shop = new ShopController { CurrentLTOModel = new LTOModel { LTOItemModels = { new LTOItemModel { LTOItemShopID = bundle, StartOfLTODateTimeString = "1/1/2026", EndOfLTODateTimeString = "1/1/2030" } } } };
        shop.Initialize(catalogue);
        shop.Bind();
        return (game, shop);
    }

    private void Reopen(ShopModel catalogue, TimeSpan away = default)
    {
        var time = new DateTimeOffset(Clock.UtcNow + away);
        game.Dispose();
        Open(catalogue, time);
    }

    private void Buy(ShopID item)
    {
        game.Player.Pass(1);
        EventManager.TriggerEvent(new ShopPurchaseEvent(item));
    }

    /// <summary>With a second tap, which must cost nothing, because then the shelf is full.</summary>
    private void Restock(Operation? timer)
    {
        Stock(boots).remainingItems--;
        EventManager.TriggerEvent(new RefreshShopGroupPurchaseEvent(new ShopID("daily", ""), timer));
        EventManager.TriggerEvent(new RefreshShopGroupPurchaseEvent(new ShopID("daily", ""), Timer()));
    }

    private ShopItemState Stock(ShopID item) => game.State.ShopState.TryGetItemStateByID(item, out var state) ? state : throw new ArgumentException($"No {item}.");

    private ShopGroupState Daily => game.State.ShopState.TryGetGroupStateByID(boots, out var state) ? state : throw new InvalidOperationException();

    private float Credits => game.Wallet.GetBalance(CurrencyType.COMMON);

    [Fact]
    public void SellsWhatIsThereToWhoeverCanPay()
    {
        game.Wallet.AddCurrency(CurrencyType.COMMON, 95);
        Buy(boots);
        EventManager.TriggerEvent(new ShopPurchaseEvent(boots));
        Assert.Equal((65, 1), (Credits, Stock(boots).remainingItems));

        Buy(boots);
        Buy(boots);
        Assert.Equal((35, 0, 2), (Credits, Stock(boots).remainingItems, sold.Count));

        for (var i = 0; i < 36; i++)
            Buy(endless);
        Assert.Equal((0, -1, 37), (Credits, Stock(endless).remainingItems, sold.Count));
        Buy(new ShopID("daily", "soup"));
        Assert.Equal(37, sold.Count);
    }

    [Fact]
    public void SellsAnOfferOnce()
    {
        Buy(bundle);
        Assert.Equal(("tea_4", true), (sold[0].BundleShopItemAsset, Stock(bundle).IsItemPurchased));
        Reopen(Catalogue());
        Assert.True(Stock(bundle).IsItemPurchased);
    }

    /// <summary>A month away, one boat is as good as thirty; the rhythm stays.</summary>
    [Fact]
    public void IsRestockedInItsRhythmHoweverLongNobodyCame()
    {
        game.Wallet.AddCurrency(CurrencyType.COMMON, 60);
        Buy(boots);
        Buy(boots);
        var started = Daily.refreshTimerState!.StartTime;
        Reopen(Catalogue(), TimeSpan.FromHours(23));
        Assert.Equal(0, Stock(boots).remainingItems);
        Reopen(Catalogue(), TimeSpan.FromDays(30));
        game.Pass(TimeSpan.FromSeconds(1));
        Assert.Equal((2, started + TimeSpan.FromDays(30)), (Stock(boots).remainingItems, Daily.refreshTimerState.StartTime));
    }

    /// <summary>However wrong the player's clock was, the next boat comes within a day.</summary>
    [Theory]
    [InlineData(400, -400)]
    [InlineData(-400, 400)]
    [InlineData(-0.04, 0)]
    public void AWrongClockCostsNoRestock(double first, double then)
    {
        game.Wallet.AddCurrency(CurrencyType.COMMON, 600);
        foreach (var days in new[] { first, then })
        {
            Reopen(Catalogue(), TimeSpan.FromDays(days));
            Buy(boots);
            Buy(boots);
            Reopen(Catalogue(), TimeSpan.FromHours(12));
            Reopen(Catalogue(), TimeSpan.FromHours(12.1));
            game.Pass(TimeSpan.FromSeconds(1));
            Assert.Equal(2, Stock(boots).remainingItems);
        }
    }

    [Fact]
    public void AnEarlyRestockCostsLessTheLongerThePlayerHasWaited()
    {
        game.Wallet.AddCurrency(CurrencyType.PREMIUM, 985);
        float[] prices =
        [
            Spend(() => Restock(TimerAfter(hours: 18))), Spend(() => Restock(Timer())), Spend(() => Restock(Timer())), Spend(() => Restock(Timer())),
            Spend(() => Restock(null)),
        ];
        Assert.Equal([12, 100, 200, 200, 200], prices);
        Assert.Equal((2, Clock.Now), (Daily.RefreshCounter, Daily.refreshTimerState!.StartTime));

        Reopen(Catalogue(costs: 7));
        Assert.Equal(7, Spend(() => Restock(null)));
    }

    private float Spend(Action action)
    {
        var before = game.Wallet.GetBalance(CurrencyType.PREMIUM);
        action();
        return before - game.Wallet.GetBalance(CurrencyType.PREMIUM);
    }

    private Operation? TimerAfter(double hours)
    {
        game.Pass(TimeSpan.FromHours(hours) - SimulationTime.Time.TimeOfDay + Daily.refreshTimerState!.StartTime!.Value.TimeOfDay);
        return Timer();
    }

    private static Operation? Timer() => OperationScheduler.Schedule!.Find(operation => operation.Id == "daily");

    [Fact]
    public void FollowsAnotherCatalogueWithoutLosingMoreThanItMust()
    {
        game.Wallet.AddCurrency(CurrencyType.COMMON, 30);
        Buy(boots);
        var started = Daily.refreshTimerState!.StartTime;

        Reopen(Catalogue(extra: "lamp"), TimeSpan.FromHours(1));
        Assert.Equal((1, 1, started), (Stock(boots).remainingItems, Stock(new ShopID("daily", "lamp")).remainingItems, Daily.refreshTimerState!.StartTime));
        Reopen(Catalogue(hours: 48, extra: "lamp"));
        Assert.Equal((1, Clock.Now), (Stock(boots).remainingItems, Daily.refreshTimerState!.StartTime));
        Reopen(Catalogue(hours: 48));
        Assert.Equal(2, Stock(boots).remainingItems);
    }

    [Fact]
    public void AnotherShopLeavesNothingOfTheOldOneBehind()
    {
        shop.UnBind();
        Assert.Null(Timer());
        shop = new ShopController();
        shop.Initialize(Catalogue());
        shop.Bind();
        game.Wallet.AddCurrency(CurrencyType.COMMON, 60);
        Buy(boots);
        Assert.Equal(30, Credits);
    }
}
