// A soft round spot in the vertex colour: a lamp's halo, a spark, or in a dark colour a shadow.
#include "unlit.glsl"

void main()
{
    float strength = max(0.0, 1.0 - length(uv - 0.5) * 2.0);
    outColour = vec4(colour.rgb, 1.0) * colour.a * strength * strength;
}
