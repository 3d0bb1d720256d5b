// A painting that shines by itself.
#include "unlit.glsl"

uniform sampler2D texture0;

void main()
{
    outColour = vec4(vignetted(texture(texture0, uv, -0.5).rgb), 1.0);
}
