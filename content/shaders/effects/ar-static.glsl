// What the spyglass adds when it hardly knows where it looks: a wandering bar, snow, and colours that part.
in vec2 coordinate;
uniform sampler2D picture;
uniform vec2 pictureSize;
uniform float time;
uniform float _ScreenDistortion = 0.024;
uniform float _StaticNoiseStrength = 0.0;
uniform float _ScreenDistortionNoiseStrength = 0.0;
uniform float _ChromaticAberationStrength = 0.0;
uniform float _ChromaticAberationDistStrength = 0.0;
out vec4 result;

float chance(vec2 at)
{
    return fract(sin(dot(at, vec2(12.9898, 78.233))) * 43758.5453);
}

void main()
{
    float bar = 1.0 - smoothstep(0.0, 0.12, abs(fract(coordinate.y - time * 0.17) - 0.5));
    vec2 at = coordinate;
    at.x += _ScreenDistortion * bar * sin(coordinate.y * 60.0 + time * 9.0);
    at.x += _ScreenDistortionNoiseStrength * 0.05 * (chance(vec2(floor(coordinate.y * 90.0), floor(time * 14.0))) - 0.5);

    vec2 apart = vec2(_ChromaticAberationStrength + _ChromaticAberationDistStrength * bar, 0.0) * 0.004;
    vec3 color = vec3(texture(picture, at + apart).r, texture(picture, at).g, texture(picture, at - apart).b);
    float snow = chance(floor(coordinate * pictureSize / 2.0) + floor(time * 24.0) * 0.37);
    result = vec4(mix(color, vec3(0.8, 0.95, 0.95) * snow, clamp(_StaticNoiseStrength, 0.0, 1.0)), 1.0);
}
