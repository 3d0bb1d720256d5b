// A ribbon in the vertex colour that softens towards its sides.
#include "unlit.glsl"

void main()
{
    float across = uv.y * 2.0 - 1.0;
    outColour = vec4(colour.rgb, 1.0) * colour.a * min(1.0, 2.2 * (1.0 - across * across));
}
