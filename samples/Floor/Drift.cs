namespace Nimbara.Samples;

/// <summary>Moves its element to the right, and back in from the left.</summary>
internal sealed class Drift : Component
{
    private const float Width = 1080;
    private const float Outside = 250;

    /// <summary>In units per second.</summary>
    public float Speed { get; init; }

    protected override void OnUpdate()
    {
        var x = Element.Offset.X + Speed * Clock.Delta;
        Element.Offset = Element.Offset with { X = x > Width + Outside ? -Outside : x };
    }
}
