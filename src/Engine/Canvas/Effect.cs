using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// A shader for pictures and text, written in SkSL, with named values. Its <c>main(float2 at)</c> gets places in the
/// element, in units from the lower left corner, and reads what it changes from <c>uniform shader picture</c>.
/// <c>uniform float2 size</c> is the size of the element. Sprites that are set cover the element.
/// </summary>
public sealed class Effect(string source)
{
    private readonly Dictionary<string, float[]> numbers = [];
    private readonly Dictionary<string, Sprite> pictures = [];
    private SKRuntimeShaderBuilder? builder;
    private bool isBroken;

    public string Source { get; } = source;

    /// <summary>Rises with every value that is set.</summary>
    internal int Edition { get; private set; }

    public void Set(string name, float value) => SetNumbers(name, value);

    public void Set(string name, Vector2 value) => SetNumbers(name, value.X, value.Y);

    public void Set(string name, Vector4 value) => SetNumbers(name, value.X, value.Y, value.Z, value.W);

    public void Set(string name, Sprite picture)
    {
        pictures[name] = picture;
        Edition = Editions.Next();
    }

    /// <summary>0 when it was never set.</summary>
    public float GetFloat(string name) => numbers.TryGetValue(name, out var value) ? value[0] : 0;

    /// <summary>The shader for an element whose own drawing is given, or null when it cannot be made.</summary>
    internal SKShader? Build(SKShader drawing, Vector2 size)
    {
        // Several cores may draw at once, and the builder holds the values of one.
        lock (numbers)
        {
            if (isBroken)
                return null;
            try
            {
                builder ??= SKRuntimeEffect.BuildShader(Source);
                Fill(builder.Uniforms, size);
                Fill(builder.Children, drawing, size);
                return builder.Build();
            }
            catch (Exception exception)
            {
                // Said once: the next frame would fail the same way.
                isBroken = true;
                Log.Error($"An effect cannot be drawn: {exception.Message.Trim()}");
                return null;
            }
        }
    }

    private void Fill(SKRuntimeEffectUniforms uniforms, Vector2 size)
    {
        if (uniforms.Contains("size"))
            uniforms["size"] = new[] { size.X, size.Y };
        foreach (var (name, value) in numbers)
        {
            if (uniforms.Contains(name))
                uniforms[name] = value.Length == 1 ? value[0] : value;
        }
    }

    private void Fill(SKRuntimeEffectChildren children, SKShader drawing, Vector2 size)
    {
        if (children.Contains("picture"))
            children["picture"] = drawing;
        foreach (var (name, sprite) in pictures)
        {
            if (!children.Contains(name))
                continue;
            var place = new Matrix3x2(size.X / sprite.Size.X, 0, 0, -size.Y / sprite.Size.Y, 0, size.Y);
            children[name] = sprite.Drawing.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, SKFilterMode.Linear,
                place.ToSkia(), sprite.Drawing.CullRect);
        }
    }

    private void SetNumbers(string name, params ReadOnlySpan<float> value)
    {
        if (numbers.TryGetValue(name, out var kept) && kept.Length == value.Length)
            value.CopyTo(kept);
        else
            numbers[name] = value.ToArray();
        Edition = Editions.Next();
    }
}
