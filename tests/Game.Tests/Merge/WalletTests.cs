namespace Nimbara.Game.Tests.Merge;

public sealed class WalletTests : IDisposable
{
    private readonly DirectoryInfo dataFolder = Directory.CreateTempSubdirectory("nimbara-wallet-");
    private BoardGame game;

    public WalletTests() => game = Open(new DateTimeOffset(2026, 6, 1, 9, 0, 0, TimeSpan.Zero));

    private static CurrencyManager Wallet => CurrencyManager.Instance!;

    private static float Energy => Wallet.GetBalance(CurrencyType.ENERGY);

    private static float Full => Wallet.GetCurrencyModel(CurrencyType.ENERGY)!.regenerationCapacity;

    /// <summary>In which one energy comes back.</summary>
    private static TimeSpan Period => TimeSpan.FromMilliseconds(Wallet.GetCurrencyModel(CurrencyType.ENERGY)!.regenerationRate);

    public void Dispose()
    {
        game.Dispose();
        dataFolder.Delete(recursive: true);
    }

    [Fact]
    public void TakesOnlyWhatIsThere()
    {
        var all = Wallet.GetBalance(CurrencyType.PREMIUM);
        Assert.False(Wallet.SpendCurrency(CurrencyType.PREMIUM, all + 1, "", "", false));
        Assert.False(Wallet.SpendCurrency(CurrencyType.PREMIUM, -5, "", "", false));
        Assert.False(Wallet.SpendCurrency(CurrencyType.PREMIUM, float.NaN, "", "", false));
        Assert.False(Wallet.AddCurrency(CurrencyType.PREMIUM, 0));
        Assert.True(Wallet.SpendCurrency(CurrencyType.PREMIUM, 0, "", "", false));
        Assert.True(Wallet.SpendCurrency(CurrencyType.PREMIUM, all, "", "", false));
        Assert.Equal(0, Wallet.GetBalance(CurrencyType.PREMIUM));
    }

    [Fact]
    public void TheFirstEnergyComesAWholePeriodAfterAFullWalletWasTouched()
    {
        game.Pass(Period * 0.75);
        Spend(10);
        game.Pass(Period / 2);
        Spend(10);
        game.Pass(Period / 2 - TimeSpan.FromSeconds(1));
        Assert.Equal(Full - 20, Energy);
        game.Pass(TimeSpan.FromSeconds(2));
        Assert.Equal(Full - 19, Energy);
    }

    [Theory]
    [InlineData(2.5, 3)]
    [InlineData(4.95, 1)]
    [InlineData(21_600, 0)]
    public void EnergyComesBackWhileTheGameIsClosed(double periods, float missing)
    {
        Spend(5);
        Reopen(Period * periods);
        Assert.Equal(Full - missing, Energy);

        // The next one takes a whole period from now, and what was paid is not paid again.
        Reopen(Period - TimeSpan.FromSeconds(2));
        Assert.Equal(Full - missing, Energy);
    }

    [Fact]
    public void MoreThanFullStaysAndNothingComesOnTop()
    {
        Wallet.AddCurrency(CurrencyType.ENERGY, 50);
        game.Pass(TimeSpan.FromHours(1));
        Assert.Equal(Full + 50, Energy);
        Reopen(TimeSpan.FromHours(1));
        Assert.Equal(Full + 50, Energy);
    }

    [Fact]
    public void OneGainMayCrossSeveralLevels()
    {
        var levels = new List<int>();
        EventManager.SubscribeEventListener<LevelUpEvent>(e => levels.Add(e.Level));

        Wallet.AddCurrency(CurrencyType.XP, 6);
        Assert.Empty(levels);
        Wallet.AddCurrency(CurrencyType.XP, 15);

        Assert.Equal([2, 3], levels);
        Assert.Equal((3, 4, 16), (Wallet.PlayerLevel, Wallet.XPGapProgress, Wallet.GetXPGapForLevel(4)));
    }

    [Fact]
    public void TheLastLevelIsWhereItEnds()
    {
        Wallet.AddCurrency(CurrencyType.XP, 100_000);
        Assert.Equal((30, 0), (Wallet.PlayerLevel, Wallet.PlayerLevelProgress));
        Reopen(TimeSpan.Zero);
        Assert.Equal((30, 0), (Wallet.PlayerLevel, Wallet.PlayerLevelProgress));
        Assert.DoesNotContain(game.Player.LogLines, line => line.Level >= LogLevel.Error);
    }

    /// <summary>The table in force begins level 2 at 7 and level 3 at 17, and ends with level 30.</summary>
    [Theory]
    [InlineData(12, 2, 10, 12, 10)]
    [InlineData(10, 2, 6, 12, 10)]
    [InlineData(30, 2, 10, 12, 10)]
    [InlineData(9000, 40, 700, 9000, 700)]
    public void KeepsLevelAndShareWhenLevelsAreCountedOtherwise(int xp, int level, int gap, int newXP, int newGap)
    {
        var (changed, normalized, gapToNextLevel) = new XPHandler(new LevelRewardsModel()).NormalizeGapTable(xp, 0.5f, level, gap);
        Assert.Equal((xp != newXP, newXP, newGap), (changed, normalized, gapToNextLevel));
    }

    /// <summary>Each share of a gap is a fraction that may have been rounded down.</summary>
    [Fact]
    public void ExperienceIsNotLostToRounding()
    {
        var levels = new XPHandler(new LevelRewardsModel());
        for (var level = 2; level <= 30; level++)
        {
            var gap = levels.GetXPGap(level);
            Assert.All(Enumerable.Range(0, gap), gained => Assert.Equal(gained, levels.XPGapProgress(level, gained / (float)gap)));
        }
    }

    private void Spend(float energy) => Assert.True(Wallet.SpendCurrency(CurrencyType.ENERGY, energy, "", "", false));

    private void Reopen(TimeSpan later)
    {
        var time = new DateTimeOffset(Clock.UtcNow) + later;
        game.Dispose();
        game = Open(time);
    }

    /// <summary>Timers run by the clock on the wall, wherever that hangs.</summary>
    private BoardGame Open(DateTimeOffset time) => new(new HeadlessOptions
    {
        DataFolder = dataFolder.FullName, Start = time,
        Zone = TimeZoneInfo.CreateCustomTimeZone("far away", TimeSpan.FromMinutes(345), "far away", "far away"),
    });
}
