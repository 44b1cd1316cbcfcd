// A ring of light that runs over the body from a place that was scanned.
in vec3 worldPosition;
uniform vec3 _PulseWorldSpaceCenterPoint;
uniform float _PulseRadius = -100.0;
uniform float width = 0.9;
uniform vec4 color = vec4(0.87, 1.0, 0.98, 0.9);
out vec4 result;

void main()
{
    float behind = _PulseRadius - distance(worldPosition, _PulseWorldSpaceCenterPoint);
    float ring = smoothstep(-0.25, 0.0, behind) * (1.0 - smoothstep(0.0, width * 2.0, behind));
    result = vec4(color.rgb, color.a * ring);
}
