// The painting is a stencil: its red is lettering, its green the accent. So one painting serves all arenas' colours.
#include "fragment.glsl"

uniform sampler2D texture0;

centroid in vec3 groundColour;
centroid in vec3 accentColour;
centroid in vec3 inkColour;
in vec2 uv;

void main()
{
    vec2 stencil = texture(texture0, uv, backdropBlur - 1.0).rg;
    outColour = vec4(vignetted(mix(mix(groundColour, accentColour, stencil.g), inkColour, stencil.r)), 1.0);
}
