// Furniture. The vertex holds its colour with the baked shade as alpha, and in uv2 its shine and glow.
#include "lit.glsl"

void surface(inout Surface s)
{
    s.albedo = toLinear(colour.rgb);
    s.occlusion = colour.a;
    s.focus = 40.0;
    s.shine = uv2.x;
    s.rim = 0.6 * colour.a;
    s.glow = s.albedo * uv2.y;
}
