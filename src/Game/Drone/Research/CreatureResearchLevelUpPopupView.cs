using System.Collections;
using System.Globalization;

namespace Nimbara.CreatureResearch;

/// <summary>The score flies into the bar, which counts up. When the bar is full, the creature flashes.</summary>
public sealed class CreatureResearchLevelUpPopupView : Component
{
    private readonly SFXTrigger sfxFill = new("score-fill") { AllowOverlaps = true };

    public float DelayBeforeStartingAnimation { get; init; } = 0.5f;
    public float SecondsToPlayFillAnimation { get; init; } = 1;
    public float WhiteEffectProgressBarDuration { get; init; } = 0.25f;
    public float PointsMoveDuration { get; init; } = 1;
    public float PointsFadeDuration { get; init; } = 0.25f;
    public float NewDiscoveryDuration { get; init; } = 0.5f;
    public float WhiteEffectCreatureDuration { get; init; } = 0.25f;

    public required ProgressionBarView ProgressBar { get; init; }

    public required Graphic ProgressBarWhiteEffect { get; init; }

    public required Picture CreatureImage { get; init; }

    public required Picture CreatureWhiteEffect { get; init; }

    public required Label ResearchScoreText { get; init; }

    public required Label NewDiscoveryText { get; init; }

    public required SceneObject AcceptButton { get; init; }

    public void Configure(CreatureResearchLevelUpPopupData data)
    {
        AcceptButton.Active = NewDiscoveryText.Owner.Active = false;
        ResearchScoreText.Text = data.ResearchScoreGained.ToString(CultureInfo.InvariantCulture);
        ProgressBar.SetUp(data.CurrentResearchScore, data.ResearchScoreNeededForLevelUp);
        if (AssetLoader.TryLoadCreatureSilhouette(data.CreatureType, levelUpSprite: true, out var silhouette))
            CreatureImage.Sprite = CreatureWhiteEffect.Sprite = silhouette;
        else
            Log.Warning($"Cannot load silhouette for {data.CreatureType}");
        Run(Tell(data));
    }

    protected override void OnCreated() => Owner.Add(sfxFill);

    private IEnumerator Tell(CreatureResearchLevelUpPopupData data)
    {
        if (data.IsMaxLevel)
            ProgressBar.SetupCompleteView(DexEntryHeaderView.MaxLevel);
        yield return Wait.Seconds(DelayBeforeStartingAnimation);
        yield return FlyScore();
        var bar = ProgressBarWhiteEffect.Owner.Parent!;
        bar.ScaleTo(1.1f, WhiteEffectProgressBarDuration / 2);
        ProgressBarWhiteEffect.FadeTo(1, WhiteEffectProgressBarDuration / 2);
        yield return Wait.Seconds(WhiteEffectProgressBarDuration / 2);
        bar.ScaleTo(1, WhiteEffectProgressBarDuration / 2);
        ProgressBarWhiteEffect.FadeTo(0, WhiteEffectProgressBarDuration / 2);
        yield return Count(data);
        if (data.HasLeveledUp)
            yield return ShowDiscovery();
        AcceptButton.Active = true;
        if (data.HasLeveledUp)
            EventManager.TriggerEvent(new CreatureResearchRewardAnimationCompleteEvent());
    }

    /// <summary>Sends a copy of the score from its hexagon to the number on the bar.</summary>
    private IEnumerator FlyScore()
    {
        var text = new Label(ResearchScoreText.Text) { Style = ResearchScoreText.Style, Color = Color.White, Align = Side.Center };
        var copy = new Element("Flying score") { Size = new(176), Components = { text } };
        ProgressBarWhiteEffect.Owner.Parent!.AddChild(copy);
        copy.Position = ResearchScoreText.Owner.Position;
        copy.ScaleTo(1.25f, PointsMoveDuration / 4);
        copy.MoveTo(ProgressBar.ProgressionText!.Owner.Position, PointsMoveDuration).Ease(Ease.InOutCubic);
        yield return Wait.Seconds(PointsMoveDuration * 0.75f);
        text.FadeTo(0, PointsFadeDuration);
        copy.ScaleTo(0.5f, PointsFadeDuration);
        yield return Wait.Seconds(PointsFadeDuration * 0.95f);
        copy.Destroy();
    }

    private IEnumerator Count(CreatureResearchLevelUpPopupData data)
    {
        var number = ProgressBar.ProgressionText!.Owner.Parent!;
        number.ScaleTo(1.5f, SecondsToPlayFillAnimation);
        var hasFlashed = data.IsMaxLevel;
        for (var counted = 0; counted < data.ResearchScoreGained; counted++)
        {
            if (!data.IsMaxLevel)
                ProgressBar.AddProgresssion(1);
            sfxFill.Play();
            if (!hasFlashed && ProgressBar.IsFull)
            {
                hasFlashed = true;
                Run(FlashCreature());
            }

            yield return Wait.Seconds(SecondsToPlayFillAnimation / data.ResearchScoreGained);
        }

        Tweens.Kill(number);
        number.ScaleTo(1, 0.5f);
    }

    private IEnumerator FlashCreature()
    {
        var half = WhiteEffectCreatureDuration / 2;
        CreatureImage.Owner.ScaleTo(1.25f, half);
        CreatureWhiteEffect.FadeTo(1, half);
        yield return Wait.Seconds(half);
        CreatureImage.Owner.ScaleTo(1, half);
        CreatureWhiteEffect.FadeTo(0, half);
    }

    private IEnumerator ShowDiscovery()
    {
        var place = NewDiscoveryText.Owner;
        var end = place.Position;
        (place.Active, place.Position, place.LocalScale, NewDiscoveryText.Color) = (true, ProgressBarWhiteEffect.Owner.Position, new(0.5f), Color.White.At(0));
        place.MoveTo(end, NewDiscoveryDuration);
        place.ScaleTo(1, NewDiscoveryDuration);
        NewDiscoveryText.FadeTo(1, NewDiscoveryDuration);
        yield return Wait.Seconds(NewDiscoveryDuration);
    }
}
