// Draws into the shadow map.
#include "vertex.glsl"

void main()
{
    gl_Position = shadowProjection * vec4(placeCorner().world, 1.0);
}
