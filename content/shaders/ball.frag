// The whitest thing in the picture, with a dash on two sides that shows its spin. Its mesh has the radius 1.
#include "lit.glsl"

uniform vec3 tint0;
uniform vec3 tint1;     // the mark

void surface(inout Surface s)
{
    float pixelSize = pixel(rest.yz + rest.x);
    float mark = cover(max(abs(rest.x) - 0.13, 0.78 - abs(rest.z)), pixelSize * 0.5);
    s.albedo = mix(tint0, tint1, mark) * 0.55;
    s.glow = s.albedo * 0.85;
    s.occlusion = 1.0;
    s.wrap = vec3(0.4);
    s.shine = 0.1;
}
