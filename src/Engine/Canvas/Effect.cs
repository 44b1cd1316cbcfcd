using System.Numerics;
using SkiaSharp;

namespace Nimbara.Engine;

/// <summary>
/// A shader for pictures and text, written in SkSL, with named values. Its <c>main(float2 at)</c> gets positions in the
/// element, in units from the lower left corner, and reads the original drawing from <c>uniform shader picture</c>.
/// <c>uniform float2 size</c> is the size of the element.
/// </summary>
public sealed class Effect(string source)
{
    private readonly Dictionary<string, float> values = [];
    private SKRuntimeShaderBuilder? builder;
    private bool isBroken;

    public string Source { get; } = source;

    /// <summary>Rises with every value that is set.</summary>
    internal int Edition { get; private set; }

    public void Set(string name, float value)
    {
        values[name] = value;
        Edition = Editions.Next();
    }

    /// <summary>0 when it was never set.</summary>
    public float GetFloat(string name) => values.GetValueOrDefault(name);

    /// <param name="drawing">What the element draws by itself.</param>
    /// <param name="size">Of the element.</param>
    /// <returns>Null when the source does not compile.</returns>
    internal SKShader? Build(SKShader drawing, Vector2 size)
    {
        // Several cores draw at once, but they share the builder.
        lock (values)
        {
            if (isBroken)
                return null;
            try
            {
                builder ??= SKRuntimeEffect.BuildShader(Source);
                Fill(builder.Uniforms, size);
                if (builder.Children.Contains("picture"))
                    builder.Children["picture"] = drawing;
                return builder.Build();
            }
            catch (Exception exception)
            {
                // Logged once: the next frame would fail the same way.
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
        foreach (var (name, value) in values)
        {
            if (uniforms.Contains(name))
                uniforms[name] = value;
        }
    }
}
