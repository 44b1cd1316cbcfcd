using System.Numerics;

namespace Nimbara.Engine;

/// <summary>A trail of light behind its object that gets smaller and fades.</summary>
/// <inheritdoc cref="WorldParticles" path="/remarks"/>
public sealed class WorldTrail : Component
{
    private readonly MovingSheets sheets = new();
    private readonly Vector3[] places = new Vector3[MovingSheets.Most];
    private Renderer? renderer;
    private float due;
    private int last;

    public Texture? Picture { get; init; }

    /// <summary>The width at the object, in its units.</summary>
    public float Width { get; init; } = 1;

    public float WidthMultiplier { get; set; } = 1;

    /// <summary>How long the light stays, in seconds.</summary>
    public float Time { get; set; } = 1;

    public Color Tint { get; init; } = Color.White;

    protected override void OnCreated() => renderer = Owner.Add(sheets.Show(Picture));

    protected override void OnEnabled()
    {
        Array.Fill(places, Owner.Position);
        renderer?.Enabled = true;
    }

    protected override void OnLateUpdate()
    {
        var step = Math.Max(Time, 0.01f) / places.Length;
        for (due += Clock.Delta; due >= step; due -= step)
        {
            last = (last + 1) % places.Length;
            places[last] = Owner.Position;
        }

        for (var i = 0; i < places.Length; i++)
        {
            var share = 1 - i / (float)places.Length;
            sheets.Place(i, places[(last - i + places.Length) % places.Length], Width * Owner.LocalScale.X * WidthMultiplier * share, Tint.At(Tint.A * share * share));
        }
    }

    protected override void OnDisabled() => renderer?.Enabled = false;
}
