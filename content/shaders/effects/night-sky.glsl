// The sky in which a creature is met: deep blue, with stars and a light that breathes behind it.
in vec2 coordinate;
uniform vec2 pictureSize;
uniform float time;
uniform float glow = 0.35; // how light it is behind the creature
out vec4 result;

float chance(vec2 at)
{
    return fract(sin(dot(at, vec2(12.9898, 78.233))) * 43758.5453);
}

void main()
{
    vec2 at = gl_FragCoord.xy / pictureSize;
    vec3 color = mix(vec3(0.125, 0.408, 0.463), vec3(0.071, 0.188, 0.247), smoothstep(0.2, 0.95, at.y));
    color = mix(vec3(0.075, 0.247, 0.33), color, smoothstep(0.0, 0.3, at.y));

    // Stars and light stay round in every window.
    at.x = 0.5 + (at.x - 0.5) * pictureSize.x / pictureSize.y * 2340.0 / 1080.0;
    vec2 cell = at * vec2(9.0, 19.0);
    vec2 star = floor(cell) + 0.15 + 0.7 * vec2(chance(floor(cell)), chance(floor(cell) + 7.0));
    float size = 0.012 + 0.03 * chance(floor(cell) + 3.0);
    float twinkle = 0.55 + 0.45 * sin(time * (0.6 + chance(floor(cell))) + 40.0 * chance(floor(cell) + 5.0));
    color += vec3(0.87, 1.0, 0.98) * twinkle * (1.0 - smoothstep(size * 0.5, size, distance(cell, star))) * step(0.45, chance(floor(cell) + 9.0)) * smoothstep(0.25, 0.6, at.y);

    float middle = distance(at * vec2(1.0, 2.0), vec2(0.5, 1.16));
    color = mix(color, vec3(0.66, 0.94, 0.91), glow * (0.9 + 0.1 * sin(time * 0.9)) * exp(-middle * middle * 7.0));
    result = vec4(color, 1.0);
}
