// The table's top, with its lines.
#include "lit.glsl"

uniform vec3 tint0;
uniform vec3 lineCol;
uniform vec3 halfSize;

// The share of a pixel that a line covers, also when it is thinner than the pixel.
float stripe(float distance, float halfWidth, float pixelSize)
{
    return cover(distance - halfWidth, pixelSize) - cover(distance + halfWidth, pixelSize);
}

void surface(inout Surface s)
{
    vec2 pixelSize = fwidth(rest.xz) + 1e-5;
    vec2 inside = halfSize.xz - abs(rest.xz);
    float edges = max(cover(inside.x - 0.02, pixelSize.x), cover(inside.y - 0.02, pixelSize.y));
    float middle = stripe(abs(rest.x), 0.0035, pixelSize.x * 1.3);
    float isTop = step(0.9, s.normal.y);
    vec3 paint = tint0 * (0.92 - 0.075 * dot(rest.xz, rest.xz));
    s.albedo = mix(paint, lineCol * 0.62, max(edges, middle) * isTop);
    s.occlusion = 1.0;
    s.focus = 60.0;
    s.shine = 0.10;
    s.rim = 0.0;

    // Seen at a flat angle, it mirrors the lit stands.
    float flatness = 1.0 - max(dot(s.normal, normalize(eye - world)), 0.0);
    flatness *= flatness;
    s.glow = (skyCol * 0.16 + tint0 * 0.1) * flatness * flatness * isTop;
}
