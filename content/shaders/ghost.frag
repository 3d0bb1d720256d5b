// A ball behind a player: a half-clear disc with a bright rim.
#include "unlit.glsl"

void main()
{
    float edge = 1.0 - abs(dot(normalize(normal), normalize(eye - world)));
    outColour = vec4(1.0) * mix(0.42, 0.95, smoothstep(0.15, 0.45, edge));
}
