#include "lit.glsl"

uniform vec3 tint0;     // cloth
uniform vec3 tint1;     // the stripe down the side
uniform vec3 tint2;     // its edges

void surface(inout Surface s)
{
    float pixelSize = pixel(rest.yz);
    float outside = step(0.10, abs(rest.x));
    s.albedo = mix(tint0, tint1, cover(abs(rest.z) - 0.022, pixelSize) * outside);
    s.albedo = mix(s.albedo, tint2, cover(abs(abs(rest.z) - 0.026) - 0.004, pixelSize) * outside);
    s.albedo = max(s.albedo, vec3(0.018, 0.022, 0.045));    // black cloth would be a hole in the picture
    s.wrap = vec3(0.22);
    s.focus = 16.0;
    s.shine = 0.05;
}
