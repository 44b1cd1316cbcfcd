namespace Drennic.Rendering.ImageEffects;

internal static class ImageShaders
{
    public static Shader Grading { get; } = new("""
        in vec2 coordinate;
        uniform sampler2D picture;
        uniform float exposure = 1.0;
        uniform float saturation = 1.0;
        uniform float contrast = 1.0;
        uniform vec4 tint = vec4(1.0);
        uniform float inverted;
        out vec4 result;

        void main()
        {
            vec4 seen = texture(picture, coordinate);
            vec3 color = seen.rgb * tint.rgb * exposure;
            color = mix(vec3(dot(color, vec3(0.3, 0.59, 0.11))), color, saturation);
            color = clamp((color - 0.5) * contrast + 0.5, 0.0, 1.0);
            result = vec4(mix(color, 1.0 - color, inverted), seen.a);
        }
        """);

    public static Shader Vignette { get; } = new("""
        in vec2 coordinate;
        uniform sampler2D picture;
        uniform vec2 pictureSize;
        uniform float intensity = 0.4;
        uniform float smoothness = 0.5;
        uniform vec4 colour;
        uniform float rounded;
        out vec4 result;

        void main()
        {
            vec4 seen = texture(picture, coordinate);
            vec2 away = abs(coordinate - 0.5) * 2.0;
            away *= mix(vec2(1.0), pictureSize / max(pictureSize.x, pictureSize.y), rounded);
            float share = smoothstep(1.45 - 1.4 * smoothness, 1.45, length(away)) * intensity;
            result = vec4(mix(seen.rgb, colour.rgb, share), seen.a);
        }
        """);
}
