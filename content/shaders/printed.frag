// A painted board that is lit like anything else.
#include "lit.glsl"

uniform sampler2D texture0;

void surface(inout Surface s)
{
    s.albedo = toLinear(texture(texture0, uv).rgb);
    s.occlusion = 1.0;
    s.rim = 0.2;
}
