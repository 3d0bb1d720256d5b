#include "backdrop.glsl"

uniform vec3 tint0;     // the mat
uniform vec3 gleam;     // what a polished floor throws back of the lit boards round it; black for a mat

out vec3 litColour;
out vec3 shadedColour;
out vec3 shadowPlace;
out vec2 place;

// One wide pool of light, and four smaller ones round the table.
float pools(vec2 at)
{
    vec2 wide = at * vec2(0.16, 0.12);
    vec2 near = (abs(at) - vec2(1.6, 2.6)) * vec2(0.42, 0.34);
    vec2 far = (abs(at) + vec2(1.6, 2.6)) * vec2(0.42, 0.34);
    vec2 across = exp(-near * near) + exp(-far * far);
    return 0.30 * exp(-dot(wide, wide)) + 0.40 * across.x * across.y;
}

// Little round the table, so that ball and players stand out there.
float polish(vec2 at)
{
    float nearBoards = clamp(max(abs(at.x) - 0.8, abs(at.y) - 3.5) / 3.0, 0.0, 1.0);
    return nearBoards * nearBoards;
}

void main()
{
    Corner corner = placeCorner();
    place = vertexPosition.xz;
    vec2 besideTable = max(abs(place) - vec2(0.55, 1.1), 0.0);
    float occlusion = mix(0.62, 1.0, smoothstep(0.0, 0.9, length(besideTable)));
    vec3 albedo = tint0 * mix(0.30, 1.42, pools(place));
#if SHADOW_TAPS == 0
    albedo *= mix(0.4, 1.0, smoothstep(0.1, 0.6, length(besideTable)));
#endif
    vec3 sheen = skyCol * (0.022 * pools(place) + 0.35 * pow(1.0 - clamp(normalize(eye - corner.world).y, 0.0, 1.0), 6.0))
        + gleam * polish(place);

    litColour = finished(corner, albedo, occlusion, 1.0, sheen);
    shadedColour = finished(corner, albedo, occlusion, 0.14, sheen);
    shadowPlace = placeInShadowMap(corner);
    gl_Position = viewProjection * vec4(corner.world, 1.0);
}
