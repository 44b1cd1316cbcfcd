using System.Collections;

namespace Nimbara.UI;

/// <summary>Shows one text after another, none twice before all were seen, with dots that tell that something goes on.</summary>
public sealed class RandomTextAfterTime(Label targetTextObject, IReadOnlyList<TextWithDuration> textCandidates) : Component
{
    private readonly List<TextWithDuration> unusedCandidates = [];
    private int rounds;
    private int dots;

    /// <summary>Whether all texts come in their order before any comes at random.</summary>
    public bool BeginsInOrder { get; init; }

    public bool AppendAnimatedDots { get; init; } = true;

    public int MaxDots { get; init; } = 3;

    /// <summary>In seconds.</summary>
    public float DotsRefreshTime { get; init; } = 0.5f;

    protected override void OnEnabled()
    {
        dots = 1;
        if (textCandidates.Count > 0)
            Run(ShowTexts());
        if (AppendAnimatedDots)
            Run(MoveDots());
    }

    protected override void OnDisabled() => StopRoutines();

    private IEnumerator ShowTexts()
    {
        while (true)
        {
            if (unusedCandidates.Count == 0)
            {
                unusedCandidates.AddRange(textCandidates);
                rounds++;
            }

            var text = BeginsInOrder && rounds == 1 ? unusedCandidates[0] : Chance.Pick(unusedCandidates);
            unusedCandidates.Remove(text);
            targetTextObject.Text = AppendAnimatedDots ? text.TextValue + new string('.', MaxDots) : text.TextValue;
            ShowDots();
            yield return Wait.Seconds(text.GetDuration());
        }
    }

    private IEnumerator MoveDots()
    {
        while (true)
        {
            yield return Wait.Seconds(DotsRefreshTime);
            dots = dots < MaxDots ? dots + 1 : 1;
            ShowDots();
        }
    }

    /// <summary>Room is kept for all dots from the beginning, or the text would move with each.</summary>
    private void ShowDots()
    {
        if (AppendAnimatedDots)
            targetTextObject.VisibleCharacters = targetTextObject.PlainText.Length - MaxDots + dots;
    }
}
