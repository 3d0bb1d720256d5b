#include "lit.glsl"

uniform vec3 tint0;     // leather
uniform vec3 tint1;     // stripes and heel
uniform vec3 tint2;     // laces and sole

vec3 shoe(float pixelSize)
{
    float slant = rest.z - (rest.y - 0.06) * 0.9;
    float stripes = cover(min(abs(slant - 0.045), abs(slant - 0.070)) - 0.0075, pixelSize) * step(rest.y, 0.10);
    float heel = cover(rest.z + 0.045, pixelSize) * step(rest.y, 0.105);
    float lace = max(abs(abs(rest.x) - 0.105) - 0.019, abs(fract(rest.z * 62.0) - 0.5) / 62.0 - 0.0042);
    float laces = cover(lace, pixelSize) * step(0.062, rest.y) * step(abs(rest.z - 0.07), 0.035);
    float sole = cover(rest.y - 0.036 - 0.05 * max(0.0, rest.z - 0.12), pixelSize);

    vec3 albedo = mix(mix(tint0, tint1, max(stripes, heel)), tint2, max(laces, sole));
    return mix(albedo, tint1 * 0.9, cover(rest.y - 0.010, pixelSize));
}

vec3 sock(float pixelSize)
{
    float rib = step(0.5, fract(atan(rest.z, abs(rest.x) - 0.1) * 7.0));
    vec3 ring = tint0.r + tint0.g + tint0.b < tint1.r + tint1.g + tint1.b ? tint0 : tint1;     // the darker colour
    return mix(vec3(0.86, 0.88, 0.92), ring, cover(abs(rest.y - 0.186) - 0.006, pixelSize)) * (0.96 + 0.06 * rib);
}

void surface(inout Surface s)
{
    float pixelSize = pixel(rest.yz);
    bool isSock = rest.y > 0.120;
    s.albedo = isSock ? sock(pixelSize) : shoe(pixelSize);
    s.shine = isSock ? 0.02 : 0.22;
    s.wrap = vec3(0.20);
    s.focus = 30.0;
}
