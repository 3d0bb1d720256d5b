// The vertex colour as it is, without light: confetti, rays, marks.
#include "unlit.glsl"

void main()
{
    outColour = vec4(colour.rgb, 1.0) * colour.a;
}
