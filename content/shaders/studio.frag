// A floor that melts into the background.
#include "unlit.glsl"
#include "light.glsl"

uniform vec3 tint0;     // the floor
uniform vec3 tint1;     // the background

void main()
{
    Surface s = Surface(tint0, vec3(0.0, 1.0, 0.0), 1.0, vec3(0.12), 20.0, 0.0, 0.0, vec3(0.0));
    vec3 ground = tone(light(s, world, shadowAt(shadowPlace)));
    float far = smoothstep(0.1, 1.25, length(rest.xz * vec2(0.2, 0.30)));
    outColour = vec4(mix(vignetted(ground), pow(tint1, vec3(1.0 / 2.2)), far), 1.0);
}
