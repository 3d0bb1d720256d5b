// A painting laid on a surface, multiplied by the vertex colour.
#include "unlit.glsl"

uniform sampler2D texture0;

void main()
{
    outColour = texture(texture0, uv, -0.7) * vec4(vignetted(colour.rgb), 1.0) * colour.a;
}
