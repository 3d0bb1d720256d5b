// The vertex shader of every surface that has none of its own.
#include "vertex.glsl"
#include "varyings.glsl"

// A surface that is drawn twice must come out at the very same depth.
invariant gl_Position;

void main()
{
    Corner corner = placeCorner();
    world = corner.world;
    normal = corner.normal;
    colour = corner.colour;
    rest = vertexRest;
    uv = vertexUv;
    uv2 = vertexUv2;
    shadowPlace = placeInShadowMap(corner);
    gl_Position = viewProjection * vec4(world, 1.0);
}
