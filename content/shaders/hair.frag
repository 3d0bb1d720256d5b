// The locks are in the mesh: their crests catch the light, and the grooves between them stay dark.
#include "lit.glsl"

uniform vec3 tint0;

void surface(inout Surface s)
{
    // Pure black would lose its shape, so the darkest hair is lifted towards navy.
    vec3 hair = tint0 + vec3(0.016, 0.017, 0.027);
    float crest = smoothstep(0.45, 1.0, s.occlusion);
    float height = smoothstep(1.36, 1.68, rest.y);
    s.albedo = hair * mix(vec3(0.62, 0.52, 0.52), vec3(1.0), crest) * mix(0.78, 1.05, height);
    s.wrap = vec3(0.35);
    s.focus = 36.0;
    s.shine = 0.035 * crest;

    float towardsLight = max(dot(s.normal, normalize(normalize(eye - world) + keyDir)), 0.0);
    float sheen = smoothstep(0.84, 0.99, towardsLight) * crest;
    s.glow = sheen * (hair * 0.20 + 0.016) * keyCol * shadowAt(shadowPlace);
}
