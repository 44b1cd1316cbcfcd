// Light round a creature; behind it, because only the far half of its ball is drawn. Transparent.
in vec3 worldPosition;
in vec3 normal;
in vec4 surfaceColor;
uniform vec3 cameraPosition;
uniform float strength = 1.0; // more at night
uniform float _WellnessFactor = 0.0; // a sick one has none
uniform vec4 silhouette = vec4(0.0); // nor has a mere shape
uniform float presence = 1.0;
uniform float revealHeight = 1000000.0;
out vec4 result;

void main()
{
    if (worldPosition.y > revealHeight)
        discard;
    float facing = abs(dot(normalize(normal), normalize(cameraPosition - worldPosition)));
    float depth = 1.0 - sqrt(1.0 - facing * facing);
    result = vec4(surfaceColor.rgb, surfaceColor.a * strength * (1.0 - min(1.0, _WellnessFactor)) * (1.0 - silhouette.a) * depth * depth * (3.0 - 2.0 * depth));
    result.a *= presence;
}
