// A round shadow with a soft edge, cut off at the edges of what it lies on.
#include "unlit.glsl"

uniform vec4 tint0;     // a display colour
uniform vec3 reach;     // half the size of that surface in x and z

void main()
{
    vec2 within = step(abs(world.xz), reach.xz);
    float strength = 1.0 - smoothstep(0.35, 1.0, length(uv - 0.5) * 2.0);
    outColour = vec4(tint0.rgb, 1.0) * tint0.a * strength * within.x * within.y;
}
