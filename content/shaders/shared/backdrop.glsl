// Large surfaces are lit in their vertex shader, so that a pixel only has to choose between finished colours.
#include "vertex.glsl"
#include "light.glsl"

vec3 finished(Corner corner, vec3 albedo, float occlusion, float lit, vec3 glow)
{
    Surface s = Surface(albedo, corner.normal, occlusion, vec3(0.3), 20.0, 0.0, 0.0, glow);
    return tone(haze(light(s, corner.world, lit), corner.world));
}
