using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Chooses a number between two others.</summary>
public sealed class Slider : Control, IDrag
{
    private float wish;

    public float Min { get; set { field = value; Show(); } }

    public float Max { get; set { field = value; Show(); } } = 1;

    public bool WholeNumbers { get; set { field = value; Show(); } }

    /// <summary>Clamped to <see cref="Min"/> and <see cref="Max"/>.</summary>
    public float Value
    {
        get
        {
            var value = Math.Clamp(wish, Min, Math.Max(Min, Max));
            return WholeNumbers ? MathF.Round(value) : value;
        }

        set
        {
            var before = Value;
            SetQuietly(value);
            if (Value != before)
                Guard.Tell(Changed, Value);
        }
    }

    /// <summary>Moves along its parent.</summary>
    public Element? Knob { get; set { field = value; Show(); } }

    /// <summary>Fills its parent from the left, up to the value.</summary>
    public Element? Bar { get; set { field = value; Show(); } }

    public event Action<float>? Changed;

    private float Part => Max > Min ? (Value - Min) / (Max - Min) : 0;

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetQuietly(float value)
    {
        wish = value;
        Show();
    }

    void IDrag.OnDrag(PointerEvent pointer) => Follow(pointer.Position);

    private protected override void OnPressed(PointerEvent pointer)
    {
        pointer.DragsAtOnce = true;
        Follow(pointer.Position);
    }

    private void Follow(Vector2 screenPoint)
    {
        var track = (Knob ?? Bar)?.Parent as Element ?? Element;
        if (IsUsable && track.Width > 0)
            Value = Min + (Max - Min) * (Canvas.ToLocal(track, screenPoint).X - track.Rect.Left) / track.Width;
    }

    private void Show()
    {
        if (Knob is { } knob)
        {
            knob.AnchorMin = knob.AnchorMin with { X = Part };
            knob.AnchorMax = knob.AnchorMax with { X = Part };
        }

        if (Bar is { } bar)
        {
            bar.AnchorMin = bar.AnchorMin with { X = 0 };
            bar.AnchorMax = bar.AnchorMax with { X = Part };
        }

        TellLooks();
    }
}
