// Dim, a little grey and out of focus, so that the eye stays on the court.
#include "fragment.glsl"

uniform sampler2D texture0;

in vec3 shade;
in vec3 veil;
in vec2 uv;

void main()
{
    vec4 figure = texture(texture0, uv, backdropBlur - 0.4);
    if (figure.a < 0.4)
        discard;
    vec3 colour = figure.rgb / figure.a;
    colour = mix(colour, vec3(dot(colour, vec3(0.3, 0.5, 0.2))), 0.2);
    outColour = vec4(vignetted(colour * shade + veil), min(1.0, figure.a * 1.5));
}
