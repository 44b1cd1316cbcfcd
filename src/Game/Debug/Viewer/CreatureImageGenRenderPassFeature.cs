namespace Nimbara.Util.CreatureViewer;

/// <summary>Turns the camera's picture into a drawing, to make images of creatures.</summary>
public sealed class CreatureImageGenRenderPassFeature : VolumeComponent
{
    public readonly ClampedFloatParameter ink;
    public readonly ClampedFloatParameter tones;
    public readonly ColorParameter inkColour;

    public CreatureImageGenRenderPassFeature() : base(new ScreenPass(new Material(drawing)) { IsActive = false })
    {
        ink = new(0.8f, 0, 1, value => Material.Set("ink", value));
        tones = new(7, 2, 24, value => Material.Set("tones", value));
        inkColour = new(Palette.Ink, value => Material.Set("inkColour", value));
    }

    private static readonly Shader drawing = new("""
        in vec2 coordinate;
        uniform sampler2D picture;
        uniform vec2 pictureSize;
        uniform float ink = 0.8;
        uniform float tones = 7.0;
        uniform vec4 inkColour;
        out vec4 result;

        float light(vec2 away) { return dot(texture(picture, coordinate + away / pictureSize).rgb, vec3(0.3, 0.59, 0.11)); }

        void main()
        {
            vec4 seen = texture(picture, coordinate);
            vec2 slope = vec2(light(vec2(1.5, 0.0)) - light(vec2(-1.5, 0.0)), light(vec2(0.0, 1.5)) - light(vec2(0.0, -1.5)));
            vec3 paint = floor(seen.rgb * tones + 0.5) / tones;
            result = vec4(mix(paint, inkColour.rgb, ink * smoothstep(0.08, 0.22, length(slope))), seen.a);
        }
        """);
}
