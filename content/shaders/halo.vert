// Quads that turn to the eye. All four corners lie at the middle; uv tells which one it is, uv2.x the radius.
#include "vertex.glsl"
#include "varyings.glsl"

void main()
{
    Corner corner = placeCorner();
    vec3 toEye = normalize(eye - corner.world);
    vec3 right = normalize(cross(toEye, vec3(0.0, 1.0, 0.001)));
    vec2 offset = (vertexUv * 2.0 - 1.0) * vertexUv2.x;
    colour = corner.colour;
    uv = vertexUv;
    gl_Position = viewProjection * vec4(corner.world + right * offset.x + cross(toEye, right) * offset.y + toEye * 0.3, 1.0);
}
