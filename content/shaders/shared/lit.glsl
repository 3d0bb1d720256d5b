// For surfaces that only say what they are made of, and are then lit like all others.
#include "unlit.glsl"
#include "light.glsl"
#include "shapes.glsl"
#ifdef SKINNED
#include "seethrough.glsl"
#endif

void surface(inout Surface s);

void main()
{
    Surface s = Surface(vec3(1.0), normalize(normal), colour.r, vec3(0.12), 20.0, 0.03, 1.0, vec3(0.0));
    surface(s);
    outColour = vec4(vignetted(tone(haze(light(s, world, shadowAt(shadowPlace)), world))), 1.0);
#ifdef SKINNED
    outColour *= opacity();
#endif
}
