#include "fragment.glsl"

centroid in vec3 finishedColour;

void main()
{
    outColour = vec4(vignetted(finishedColour), 1.0);
}
