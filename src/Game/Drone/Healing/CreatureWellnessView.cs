using System.Collections;

namespace Nimbara.CreatureWellness;

/// <summary>
/// Shows a healing flight: wellies fly to the target, the score flies to the health bars, and a button ends it.
/// </summary>
public sealed class CreatureWellnessView : View
{
    /// <summary>How long a score takes to the health bars, in seconds.</summary>
    private const float ScoreTime = 1;

    private readonly SFXTrigger sfxWelliesCharge = new("wellies-charge");
    private readonly SFXTrigger sfxWelliesRelease = new("wellies-release");
    private readonly List<WellyFlyingEffect> wellyFlyingObjectsSpawned = [];

    /// <summary>The player has closed the flight after a cure.</summary>
    public event Action<CreatureHealth>? OnCreatureHealed;

    public required PushButton DoneHealingButton { get; init; }

    public required WellyCount WellyremaingCountUI { get; init; }

    /// <summary>Holds what flies.</summary>
    public required Element Overlay { get; init; }

    public CreatureHealth? CreatureHealth { get; private set; }

    private CreatureView? selectedCreature;

    public void Configure(CreatureView creature, bool isInTutorial, CreatureHealth health)
    {
        (selectedCreature, CreatureHealth) = (creature, health);
        DoneHealingButton.Interactable = !isInTutorial;
        EventManager.TriggerEvent(new CreatureWellnessStartHealingEvent());
        EventManager.TriggerEvent(new CoreSetTopBarInteractableEvent(false));
        WellyremaingCountUI.Active = Owner.Active = true;
        DoneHealingButton.Active = false;
        WellyremaingCountUI.Refresh();
    }

    /// <summary>Sends wellies to a target. Several targets can be under way at once.</summary>
    /// <param name="target">The target.</param>
    /// <param name="wellies">How many.</param>
    /// <param name="arrived">Called for each welly.</param>
    public void FlyWelliesTowardsCreature(SceneObject target, int wellies, Action arrived)
    {
        sfxWelliesCharge.Play();
        for (var i = 0; i < wellies; i++)
            Run(SendWelly(target, arrived));
    }

    /// <summary>Lets a score fly from the target to the health bars.</summary>
    public void MoveFloatingScoreText(Vector3 from, Element to, int score, Action arrived)
    {
        var text = new Label($"+{score}") { Style = TextStyles.Moment with { Size = 108, Line = 120 }, Color = Color.White, Align = Side.Center, Contour = new(9, Palette.Text) };
        var flying = Overlay.AddChild(new Element("Score") { Size = new(300, 130), Components = { text } });
        flying.Position = OnScreen(from);
        flying.MoveTo(to.Position, ScoreTime).Ease(Ease.InCubic).OnCompleted(() =>
        {
            flying.Destroy();
            arrived();
        });
    }

    /// <summary>Lets the small reward for a target fly to the bar on top.</summary>
    public void PlayRewardToCurrencyLocationAnimation(Vector3 from, Reward reward, Action arrived)
    {
        var flight = new AnimateToViewOnReward { RewardType = reward.RewardType };
        var picture = Overlay.AddChild(new Element("Reward") { Size = new(130), Components = { new Picture { Sprite = AssetLoader.GetRewardSprite(reward) }, flight } });
        // Above the score, which leaves at the same moment.
        picture.Position = OnScreen(from) + new Vector3(0, 150, 0);
        flight.OnReward(Scenes.GetAll<CurrencyLocation>(), 0, automaticallyShowWhiteEffect: true, arrived);
    }

    /// <summary>The creature is well, and happy. Now the player can end the flight.</summary>
    public void OnHealingComplete()
    {
        EventManager.TriggerEvent(new CoreSetBottomBarVisibleEvent(false));
        DoneHealingButton.Active = true;
        WellyremaingCountUI.Active = false;
        sfxWelliesRelease.Play();
        selectedCreature!.PlayEmoteAnimation();
    }

    public void ExitHealing()
    {
        Forget();
        EventManager.TriggerEvent(new ExitScanningEvent(CreatureScanningState.WELLNESS));
        EventManager.TriggerEvent(new MapCreatureDeselectedEvent());
        EventManager.TriggerEvent(new CoreToggleButtonEvent(ButtonType.MAPMODE, true));
        EventManager.TriggerEvent(new CoreSetTopBarInteractableEvent(true));
        Owner.Active = false;
    }

    /// <summary>Celebrates, and then lets the player end the flight.</summary>
    public void FinishHealingCreature()
    {
        EventManager.TriggerEvent(new CreatureWellnessFinishedHealingEvent());
        EventManager.TriggerEvent(new WelliesHealCreatureParticleEvent());
        Run(ShowDoneLater());
    }

    protected override void OnCreated() => DoneHealingButton.Clicked.Add(() =>
    {
        DoneHealingButton.Active = false;
        EventManager.TriggerEvent(new CoreSetBottomBarVisibleEvent(true));
        OnCreatureHealed?.Invoke(CreatureHealth!);
    });

    protected override void OnDisabled()
    {
        Forget();
        EventManager.TriggerEvent(new EndWelliesParticleEmissionEvent());
        sfxWelliesCharge.FadeVolume(0, 2);
        sfxWelliesRelease.FadeVolume(0, 2);
    }

    private static Vector3 OnScreen(Vector3 worldPoint) =>
        Camera.Main?.ToScreen(worldPoint) is { } seen ? Canvas.ToWorld(seen.AsVector2()) : default;

    private void Forget()
    {
        foreach (var welly in wellyFlyingObjectsSpawned.Where(static welly => welly.Exists()))
            welly.Owner.Destroy();
        wellyFlyingObjectsSpawned.Clear();
    }

    private IEnumerator SendWelly(SceneObject target, Action arrived)
    {
        yield return Wait.Seconds(Chance.Range(0.1f, 0.6f));
        var welly = wellyFlyingObjectsSpawned.Find(static welly => !welly.Owner.Active) ?? MakeWelly();
        welly.StartFlyingEffect(target, WellyremaingCountUI.Picture, () =>
        {
            arrived();
            WellyremaingCountUI.Refresh();
        });
    }

    private WellyFlyingEffect MakeWelly()
    {
        var welly = new WellyFlyingEffect();
        Overlay.Children.Add(new Element("Welly")
        {
            Size = new(150), Active = false,
            Components = { new Picture(CurrencyLook.PictureOf(CurrencyType.WELLNESS)), welly, new InWorld { Place = () => welly.Place, NaturalDistance = welly.ZOffset * 2 } },
        });
        wellyFlyingObjectsSpawned.Add(welly);
        return welly;
    }

    private IEnumerator ShowDoneLater()
    {
        yield return Wait.Seconds(1.5);
        WellyremaingCountUI.Active = false;
        DoneHealingButton.Active = true;
    }
}
