// A cone of light in the air. It fades along its way and where it turns away from the eye.
#include "unlit.glsl"

void main()
{
    float facing = abs(dot(normalize(normal), normalize(eye - world)));
    float left = 1.0 - uv.y;
    outColour = vec4(colour.rgb * sqrt(keyCol) * colour.a * facing * facing * left * left, 0.0);
}
