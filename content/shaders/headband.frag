#include "lit.glsl"

uniform vec3 tint0;

void surface(inout Surface s)
{
    float terry = noise(vec2(atan(rest.x, rest.z) * 90.0, rest.y * 700.0));
    s.albedo = tint0 * (0.95 + 0.07 * terry);
    s.wrap = vec3(0.25);
    s.focus = 10.0;
    s.shine = 0.02;
}
