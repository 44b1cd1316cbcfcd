namespace Nimbara.AR;

/// <summary>For tests of the camera's view: clouds over roofs, in place of the camera's picture.</summary>
public static class SkyVideoScene
{
    private static readonly Shader street = new("""
        in vec2 coordinate;
        uniform float time;
        out vec4 result;

        float chance(vec2 place)
        {
            return fract(sin(dot(place, vec2(12.9898, 78.233))) * 43758.5453);
        }

        float noise(vec2 place)
        {
            vec2 cell = floor(place), part = smoothstep(0.0, 1.0, fract(place));
            return mix(mix(chance(cell), chance(cell + vec2(1, 0)), part.x), mix(chance(cell + vec2(0, 1)), chance(cell + vec2(1, 1)), part.x), part.y);
        }

        void main()
        {
            vec2 seen = vec2(1.0 - coordinate.y, coordinate.x); // the camera lies on its side
            vec2 drift = seen * vec2(3.0, 5.0) + vec2(time * 0.06, 0.0);
            float cloud = smoothstep(0.5, 0.7, 0.6 * noise(drift) + 0.3 * noise(drift * 2.3) + 0.1 * noise(drift * 6.1));
            vec3 sky = mix(mix(vec3(0.66, 0.8, 0.93), vec3(0.3, 0.55, 0.85), seen.y), vec3(0.95), cloud);
            float house = seen.x * 3.0;
            float roof = 0.24 + 0.1 * chance(vec2(floor(house))) + 0.16 * (0.5 - abs(fract(house) - 0.5));
            vec3 wall = mix(vec3(0.45, 0.24, 0.18), vec3(0.32, 0.3, 0.28), chance(vec2(floor(house), 3.0)));
            result = vec4(seen.y < roof ? wall * (0.85 + 0.3 * noise(seen * 90.0)) : sky, 1.0);
        }
        """);

    public static IEnumerable<SceneObject> Build()
    {
        var picture = new DrawnTexture(CameraImage.Width, CameraImage.Height);
        yield return new SceneObject("Sky video") { Components = { new Clip(picture), new SkyOcclusionVideoOverride(picture) } };
    }

    private sealed class Clip(DrawnTexture screen) : Component
    {
        private readonly Material film = new(street);

        protected override void OnUpdate() => screen.Draw(film);
    }
}
