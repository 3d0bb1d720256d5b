// A painted part of a dart, which can be faded out.
#include "unlit.glsl"

uniform sampler2D texture0;
uniform float opacity;

void main()
{
    float facing = abs(dot(normalize(normal), normalize(eye - world)));
    outColour = vec4(texture(texture0, uv).rgb * mix(0.55, 1.0, facing), 1.0) * opacity;
}
