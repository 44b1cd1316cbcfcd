namespace Drennic.Rendering;

internal static class SkyboxShaders
{
    /// <summary>Shows the picture as it is, without any light.</summary>
    public static Shader Panorama { get; } = new("""
        in vec2 coordinate;
        uniform sampler2D _Cubemap;
        out vec4 result;

        void main() { result = vec4(texture(_Cubemap, coordinate).rgb, 1.0); }
        """);

    /// <summary>A gradient from the horizon upwards.</summary>
    public static Shader Dusk { get; } = new("""
        in vec2 coordinate;
        uniform vec4 horizonColor = vec4(1.0, 0.9, 0.76, 1.0);
        uniform vec4 zenithColor = vec4(0.18, 0.49, 0.58, 1.0);
        out vec4 result;

        void main() { result = vec4(mix(horizonColor.rgb, zenithColor.rgb, smoothstep(0.36, 0.64, coordinate.y)), 1.0); }
        """);
}
