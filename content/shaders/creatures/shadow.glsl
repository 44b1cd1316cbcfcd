// The soft shadow of a giant, on a sheet above the roofs.
in vec2 coordinate;
uniform vec4 shadowColor = vec4(0.06, 0.17, 0.23, 0.35);
out vec4 result;

void main()
{
    vec2 at = coordinate * 2.0 - 1.0;
    float rest = max(0.0, 1.0 - dot(at, at));
    result = vec4(shadowColor.rgb, shadowColor.a * rest * (2.0 - rest));
}
