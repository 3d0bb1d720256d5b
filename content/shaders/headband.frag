// Soft cloth for small things. On a headband a stripe runs round the head.
#include "lit.glsl"

uniform vec3 tint0;     // cloth
uniform vec3 tint1;     // stripe

void surface(inout Surface s)
{
    float offMiddle = rest.y - 1.557 - rest.z * 0.24;
    s.albedo = mix(tint0, tint1, cover(abs(offMiddle) - 0.0045, pixel(rest.xy)));
    s.wrap = vec3(0.25);
    s.focus = 10.0;
    s.shine = 0.02;
}
