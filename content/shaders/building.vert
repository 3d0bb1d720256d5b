// Stands, walls and roof. The vertex colour's red is the brightness, its green the share of the second tint; uv2.y is the glow.
#include "backdrop.glsl"

uniform vec3 tint0;     // walls
uniform vec3 tint1;     // seats and trim

centroid out vec3 finishedColour;

void main()
{
    Corner corner = placeCorner();
    vec3 albedo = mix(tint0, tint1, corner.colour.g) * corner.colour.r * mix(0.1, 1.0, openShare(corner));
    finishedColour = finished(corner, albedo, 1.0, 0.45, albedo * vertexUv2.y + mix(0.002, 0.012, openShare(corner)));
    gl_Position = viewProjection * vec4(corner.world, 1.0);
}
