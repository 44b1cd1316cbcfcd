namespace Nimbara.Story;

/// <summary>Strips that jump out of place and colours that drift apart, for somebody who calls from very far away.</summary>
public static class BadReception
{
    /// <summary>Changes of the picture in a second.</summary>
    private const double Pace = 9;

    private const string Source = """
        uniform shader picture;
        uniform float time;
        half4 main(float2 at) {
            float strip = floor(at.y / 7.0);
            float noise = fract(sin(strip * 12.9898 + time * 78.233) * 43758.5453);
            float shift = (noise - 0.5) * (noise > 0.72 ? 22.0 : 3.0);
            half4 middle = picture.eval(at + float2(shift, 0.0));
            half4 left = picture.eval(at + float2(shift - 4.0, 0.0));
            half4 right = picture.eval(at + float2(shift + 4.0, 0.0));
            half4 mixed = half4(left.r, middle.g, right.b, 0.0);
            return half4(mixed.rgb, max(middle.a, max(mixed.r, mixed.b)));
        }
        """;

    public static Effect Effect { get; } = new(Source);

    /// <summary>Advances the flicker.</summary>
    public static void Flicker()
    {
        var now = (float)(Math.Floor(Clock.RealTime * Pace) % 97);
        if (Effect.GetFloat("time") != now)
            Effect.Set("time", now);
    }
}
