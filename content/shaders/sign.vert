// Boards and ribbons. The vertex colour's red is the brightness, its green the share of the second tint; uv2.x is the scrolling.
#include "backdrop.glsl"

uniform vec3 tint0;
uniform vec3 tint1;

centroid out vec3 groundColour;
centroid out vec3 accentColour;
centroid out vec3 inkColour;
out vec2 uv;

// Lit from within, so that all sides of the court are alike.
vec3 shining(Corner corner, vec3 albedo)
{
    return tone(haze((albedo * corner.colour.r + 0.006) * mix(0.02, 1.0, openShare(corner)), corner.world));
}

void main()
{
    Corner corner = placeCorner();
    groundColour = shining(corner, mix(tint0, tint1, corner.colour.g));
    accentColour = shining(corner, tint1);
    inkColour = shining(corner, vec3(0.86, 0.87, 0.95));
    uv = vertexUv + vec2(time * vertexUv2.x, 0.0);
    gl_Position = viewProjection * vec4(corner.world, 1.0);
}
