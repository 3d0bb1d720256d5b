// Arms and legs.
#include "lit.glsl"
#include "flesh.glsl"

void surface(inout Surface s)
{
    float knee = (1.0 - smoothstep(0.02, 0.07, abs(rest.y - 0.465))) * smoothstep(0.0, 0.05, rest.z);
    flesh(s, tint0 * mix(vec3(1.0), vec3(1.02, 0.80, 0.76), 0.5 * knee));
}
