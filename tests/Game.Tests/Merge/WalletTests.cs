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

    private static int LastLevel => BoardGame.Levels.GetLevelFromXP(int.MaxValue);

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

        var (second, third) = (BoardGame.Levels.XPRequiredForLevel(2), BoardGame.Levels.XPRequiredForLevel(3));

        Wallet.AddCurrency(CurrencyType.XP, second - 1);
        Assert.Empty(levels);
        Wallet.AddCurrency(CurrencyType.XP, third - second + 3);

        Assert.Equal([2, 3], levels);
        Assert.Equal((3, 2), (Wallet.PlayerLevel, Wallet.XPGapProgress));
    }

    [Fact]
    public void TheLastLevelIsWhereItEnds()
    {
        Wallet.AddCurrency(CurrencyType.XP, 100_000);
        Assert.Equal((LastLevel, 0), (Wallet.PlayerLevel, Wallet.PlayerLevelProgress));
        Reopen(TimeSpan.Zero);
        Assert.Equal((LastLevel, 0), (Wallet.PlayerLevel, Wallet.PlayerLevelProgress));
        Assert.DoesNotContain(game.Player.LogLines, line => line.Level >= LogLevel.Error);
    }

    /// <summary>Half-way from level 2 to level 3, saved while a level took more or less.</summary>
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(-2, -4, true)]
    [InlineData(1000, 0, true)]
    public void KeepsLevelAndShareWhenLevelsAreCountedOtherwise(int moreXP, int moreGap, bool isChanged)
    {
        var levels = BoardGame.Levels;
        var gap = levels.GetXPGap(3);
        var xp = levels.XPRequiredForLevel(2) + gap / 2;
        Assert.Equal((isChanged, xp, gap), levels.NormalizeGapTable(xp + moreXP, 0.5f, 2, gap + moreGap));
    }

    [Fact]
    public void ATableThatEndsBeforeThePlayersLevelChangesNothing() =>
        Assert.Equal((false, 9000, 700), BoardGame.Levels.NormalizeGapTable(9000, 0.5f, LastLevel + 10, 700));

    /// <summary>Each share of a gap is a fraction that may have been rounded down.</summary>
    [Fact]
    public void ExperienceIsNotLostToRounding()
    {
        var levels = BoardGame.Levels;
        for (var level = 2; level <= LastLevel; level++)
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
