// Large surfaces are lit in their vertex shader, so that a pixel only has to choose between finished colours.
#include "vertex.glsl"
#include "light.glsl"

uniform float darkAbove;    // the height from which a small hall keeps its tiers unlit and empty; 0 lights them all

float openShare(Corner corner)
{
    return darkAbove > 0.0 ? 1.0 - smoothstep(darkAbove - 0.3, darkAbove + 0.3, corner.world.y) : 1.0;
}

vec3 finished(Corner corner, vec3 albedo, float occlusion, float lit, vec3 glow)
{
    Surface s = Surface(albedo, corner.normal, occlusion, vec3(0.3), 20.0, 0.0, 0.0, glow);
    return tone(haze(light(s, corner.world, lit), corner.world));
}
