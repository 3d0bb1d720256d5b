// The glare round a lamp.
#include "unlit.glsl"

void main()
{
    float near = max(0.0, 1.0 - length(uv - 0.5) * 2.0);
    float wide = near * near;
    outColour = vec4(colour.rgb * colour.a * (0.45 * wide + wide * wide * wide), 0.0);
}
