// See far_points.
in vec2 coordinate;
in vec3 paint;
in float drift;
in vec4 traits;
uniform sampler2D surface;
uniform vec4 glowColor = vec4(0.75, 1.0, 0.94, 0.3);
uniform vec4 edgeColor = vec4(0.9, 1.0, 0.98, 0.85);
uniform vec4 hazeColor = vec4(1.0);
uniform float _WellnessFactor = 0.0;
uniform float _WellnessMinEmission = 0.45;
uniform float _TintGlowPowFactor = 0.85;
uniform vec4 _WellnessTint = vec4(0.725, 0.639, 0.839, 1.0);
uniform float _SelectionStrength = 0.0;
out vec4 result;

void main()
{
    vec3 color = texture(surface, coordinate).rgb * paint;
    color = mix(color, glowColor.rgb, traits.y * clamp(1.8 * dot(color, vec3(0.299, 0.587, 0.114)) - 0.36, 0.0, 1.0));
    color = mix(color, edgeColor.rgb, traits.z * clamp(3.1 - 7.2 * traits.x, 0.0, 1.0));
    color = mix(color, vec3(1.0), _SelectionStrength * 0.85 * clamp(2.9 - 6.0 * traits.x, 0.0, 1.0));
    float grey = dot(color, vec3(0.299, 0.587, 0.114));
    float line = clamp(1.5 - abs(fract(drift) - 0.5) / max(fwidth(drift), 0.001), 0.0, 1.0);
    vec3 pale = mix(_WellnessTint.rgb * (_WellnessMinEmission + _TintGlowPowFactor * grey), color, 0.2);
    color = mix(color, mix(pale, vec3(0.95, 0.92, 1.0), 0.45 * line), step(0.5, _WellnessFactor) * min(1.0, 0.6 + 0.08 * _WellnessFactor));
    result = vec4(mix(color, hazeColor.rgb, traits.w), 1.0);
}
