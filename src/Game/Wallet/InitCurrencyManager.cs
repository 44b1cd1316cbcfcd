using System.Collections;

namespace Drennic.Currency;

/// <summary>Opens the wallet. It needs the saved game and the operation scheduler.</summary>
public sealed class InitCurrencyManager : GameInitStep
{
    protected override IEnumerator Run()
    {
        if (!ContentSet.TryLoad<LevelRewardsModel>("progression/level-rewards", out var levelRewards))
        {
            Fail("InitCurrencyManager: There are no level rewards");
            yield break;
        }

        var wallet = new CurrencyManager();
        Scenes.Spawn(new SceneObject("CurrencyManager") { Components = { wallet } });
        var initialization = wallet.Initialize(levelRewards);
        yield return initialization;
        if (initialization is not { IsCompletedSuccessfully: true, Result: true })
        {
            Fail($"InitCurrencyManager: The wallet cannot be opened. {initialization.Exception?.GetBaseException().Message}");
            yield break;
        }

        Log.Info($"{GameInitTag}: Currency Manager initialized successfully");
        Status = StepStatus.COMPLETE;
    }
}
