namespace Nimbara.UI.Look;

/// <summary>Takes the colour out of pictures of things that are sold out or not there yet.</summary>
public static class Greyed
{
    private const string Source = """
        uniform shader picture;
        half4 main(float2 at) {
            half4 color = picture.eval(at);
            return half4(half3(dot(color.rgb, half3(0.3, 0.59, 0.11))), color.a) * 0.45;
        }
        """;

    /// <summary>One for all: it holds no values.</summary>
    public static Effect Effect { get; } = new(Source);
}
