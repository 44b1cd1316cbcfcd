using System.Collections;
using System.Globalization;

namespace Drennic.FX;

/// <summary>A score that rises from a place and fades.</summary>
public sealed class UIFloatingTextEffect(Label floatingText) : Component
{
    private Vector3 start;
    private float height;

    /// <summary>
    /// How fast it rises, in units of the world a second, and how fast it fades, in parts of its opacity a second.
    /// </summary>
    public float EffectDuration { get; init; } = 0.8f;

    /// <summary>Where it is in the world.</summary>
    public Vector3 Place => start + Vector3.UnitY * height;

    public void SetScoreText(float score) => floatingText.Text = $"+{score.ToString(CultureInfo.CurrentCulture)}";

    public void StartScoreEffect(Vector3 from)
    {
        StopRoutines();
        (start, height, floatingText.Fade, Owner.Active) = (from, 0, 1, true);
        Run(Rise());
    }

    private IEnumerator Rise()
    {
        while (floatingText.Fade > 0)
        {
            yield return null;
            height += EffectDuration * Clock.Delta;
            floatingText.Fade = Math.Max(0, floatingText.Fade - EffectDuration * Clock.Delta);
        }

        Owner.Active = false;
    }
}
