namespace Trelvane.SkyOcclusion.Debugging;

internal static class PreviewShaders
{
    /// <summary>Turns the camera's picture upright: it lies on its side.</summary>
    private const string Upright = """
        in vec2 coordinate;
        uniform sampler2D _CameraFeed;
        out vec4 result;

        vec2 place() { return vec2(coordinate.y, 1.0 - coordinate.x); }

        """;

    public static Shader Feed { get; } = new(Upright + """
        uniform float _gammaPowValue = 1.0;
        uniform float _imgBrightness = 0.0;
        uniform float _imgContrast = 1.0;

        void main()
        {
            vec3 color = pow(texture(_CameraFeed, place()).rgb, vec3(1.0 / max(_gammaPowValue, 0.01)));
            result = vec4(clamp((color + _imgBrightness - 0.5) * _imgContrast + 0.5, 0.0, 1.0), 1.0);
        }
        """);

    /// <summary>White where giants may be seen.</summary>
    public static Shader OcclusionMask { get; } = new(Upright + """
        uniform sampler2D seen;

        void main() { result = vec4(vec3(texture(seen, place()).a), 1.0); }
        """);

    /// <summary>Each pixel between the profile's sky, in blue, and its clouds, in white, as bright as it is.</summary>
    public static Shader Brightness { get; } = new(Upright + """
        uniform vec4 _SkyColor;
        uniform vec4 _CloudColor;

        void main()
        {
            vec3 color = texture(_CameraFeed, place()).rgb;
            float light = dot(color, vec3(0.299, 0.587, 0.114));
            float isCloud = step(distance(color, _CloudColor.rgb), distance(color, _SkyColor.rgb));
            result = vec4(light * mix(_SkyColor.rgb, _CloudColor.rgb, isCloud), 1.0);
        }
        """);
}
