// One quad for each spectator. Its colour holds the row's brightness and three random numbers: when the seat is taken,
// how soon the spectator joins in, and a phase. The strip shows all of them watching, then clapping, then cheering.
#include "backdrop.glsl"

uniform vec3 tint0;
uniform float occupancy;
uniform float excitement;

out vec3 shade;
out vec3 veil;
out vec2 uv;

const float poses = 3.0;

void main()
{
    Corner corner = placeCorner();
    float isSeated = step(corner.colour.g, occupancy);
    float eagerness = excitement * 1.7 - corner.colour.b;
    float phase = corner.colour.a * 6.283;
    float claps = step(0.0, eagerness);
    float cheers = step(0.7, eagerness);

    float hop = abs(sin(time * (5.0 + corner.colour.a * 2.5) + phase));
    float lift = 0.008 * sin(time * 1.3 + phase) + claps * 0.025 * hop + smoothstep(0.6, 0.9, eagerness) * (0.04 + 0.09 * hop);
    vec3 sway = cross(corner.normal, vec3(0.0, 1.0, 0.0)) * (1.0 - vertexUv.y) * 0.03 * sin(time * (0.6 + corner.colour.b) + phase);

    float clear = exp(-length(eye - corner.world) * fogDensity);
    shade = sqrt(tint0 * corner.colour.r * clear) * (1.0 + 0.14 * excitement);
    veil = sqrt(fogCol) * (0.16 + 0.6 * (1.0 - clear));
    uv = vertexUv + vec2((claps + cheers) / poses, 0.0);
    vec4 seated = viewProjection * vec4(corner.world + sway + vec3(0.0, lift, 0.0), 1.0);
    vec4 outsideThePicture = vec4(0.0, 0.0, 2.0, 1.0);
    gl_Position = mix(outsideThePicture, seated, isSeated);
}
