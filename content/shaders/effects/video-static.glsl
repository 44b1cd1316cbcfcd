// What a picture from far away suffers on its way: lines that slip, colours that part, snow, and a bar that wanders.
in vec2 coordinate;
uniform sampler2D picture;
uniform vec2 pictureSize;
uniform float time;
uniform float _StaticNoiseStrength = 0.0; // below 0 it is light, not snow
uniform float _HorizontalOpening = 0.0; // how much is still shut, from both sides
uniform float _VerticalOpening = 0.0;
uniform float _UVVertOffset = 0.0;
uniform float _StaticBarStrength = 0.0;
uniform float _ScanLineScale = 0.0;
uniform float _ChromaticAberationDistStrength = 0.0;
uniform float _ScreenDistortionNoiseStrength = 0.0;
uniform float _ScreenBarAlpha = 0.0;
out vec4 result;

float chance(vec2 at)
{
    return fract(sin(dot(at, vec2(12.9898, 78.233))) * 43758.5453);
}

void main()
{
    vec2 at = coordinate + vec2(0.0, _UVVertOffset);
    float torn = step(0.7, chance(vec2(floor(at.y * 13.0), floor(time * 9.0))));
    at.x += _ScreenDistortionNoiseStrength * 0.3 * torn * (chance(vec2(floor(at.y * 80.0), floor(time * 14.0))) - 0.5);

    vec2 apart = vec2(_ChromaticAberationDistStrength * 0.0025, 0.0);
    vec3 color = vec3(texture(picture, at + apart).r, texture(picture, at).g, texture(picture, at - apart).b);

    float scan = 0.5 + 0.5 * sin(coordinate.y * pictureSize.y * 1.05 - time * 25.0);
    color *= 1.0 - min(0.5, abs(_ScanLineScale) * 0.14) * scan;

    float bar = 1.0 - smoothstep(0.0, 0.09, abs(fract(coordinate.y + time * 0.11) - 0.5));
    color += vec3(0.75, 1.0, 0.98) * 0.07 * bar * _StaticBarStrength * _ScreenBarAlpha;

    float snow = chance(floor(coordinate * pictureSize / 2.0) + floor(time * 24.0) * 0.37);
    color = mix(color, vec3(0.8, 0.95, 0.95) * snow, clamp(_StaticNoiseStrength, 0.0, 1.0));
    color = mix(color, vec3(0.94, 1.0, 0.99), clamp(-_StaticNoiseStrength / 70.0, 0.0, 0.4)); // a white screen hurts in the dark

    vec2 shut = step(abs(coordinate - 0.5) * 2.0, 1.0 - vec2(_HorizontalOpening, _VerticalOpening));
    result = vec4(color * shut.x * shut.y, 1.0);
}
