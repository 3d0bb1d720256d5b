#include "lit.glsl"

uniform vec3 tint0;             // cloth
uniform vec3 tint1;             // second cloth
uniform vec3 tint2;             // trim and print
uniform int pattern;            // 0 side panels and cuffs, 1 a pointed yoke, 2 a sash
uniform sampler2D texture0;     // the print: chest left, back right; white is its fill, black its outline

vec3 patterned(float pixelSize)
{
    float alongArm = (abs(rest.x) - 0.158 - rest.y + 1.185) * 0.7071;
    float sleeve = step(0.16, abs(rest.x));
    if (pattern == 0)
    {
        float panel = cover(abs(rest.z + 0.005) - 0.030, pixelSize) * step(rest.y, 1.10) * step(abs(rest.x), 0.19);
        vec3 cloth = mix(tint0, tint1, max(panel, cover(0.118 - alongArm, pixelSize) * sleeve));
        return mix(cloth, tint2, cover(abs(alongArm - 0.112) - 0.0055, pixelSize) * sleeve);
    }
    bool isYoke = pattern == 1;
    float seam = isYoke ? rest.y - 1.035 - abs(rest.x) * 0.55 : 1.13 - rest.y - rest.x * 0.9;
    float stripe = isYoke ? abs(seam - 0.016) - 0.007 : abs(seam) - 0.010;
    vec3 cloth = mix(mix(tint0, tint1, cover(seam, pixelSize)), tint2, cover(stripe, pixelSize));
    return mix(cloth, tint1, cover(0.105 - alongArm, pixelSize) * sleeve);
}

vec3 withPrint(vec3 albedo)
{
    float back = step(rest.z, 0.0);
    vec2 at = vec2(0.5 + rest.x * (2.0 * back - 1.0) / 0.36, (1.20 - rest.y) / 0.36);
    float inside = step(abs(rest.x), 0.17) * step(abs(at.y - 0.5), 0.5) * smoothstep(0.02, 0.05, abs(rest.z));
    vec4 print = texture(texture0, vec2((at.x + back) * 0.5, at.y)) * inside;
    return albedo * (1.0 - print.a) + tint1 * 0.75 * (print.a - print.r) + tint2 * print.r;
}

// The normal leans with a stretched noise, more towards the waist.
void fold(inout Surface s)
{
    float depth = mix(0.42, 0.10, smoothstep(0.86, 1.06, rest.y));
    vec2 at = vec2(rest.x * (rest.z < 0.0 ? -9.0 : 9.0) + rest.y * 7.0, rest.y * 26.0 - abs(rest.x) * 12.0);
    float height = noise(at);
    vec2 slope = vec2(noise(at + vec2(0.12, 0.0)), noise(at + vec2(0.0, 0.12))) - height;
    s.normal = normalize(s.normal - vec3(slope.x, slope.y * 1.4, 0.0) * depth);
    s.occlusion *= mix(1.0, 0.90 + 0.2 * height, depth);
}

void surface(inout Surface s)
{
    float pixelSize = pixel(rest.xy);
    float collar = cover(ellipsoid(rest - vec3(0.0, 1.272, 0.020), vec3(0.068, 0.060, 0.078)) - 0.017, pixelSize);
    s.albedo = withPrint(mix(patterned(pixelSize), tint2, collar));
    s.wrap = vec3(0.22);
    s.focus = 14.0;
    fold(s);
}
