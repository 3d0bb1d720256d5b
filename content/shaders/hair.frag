// Darker at the roots, with fine strands and one soft ring of light.
#include "lit.glsl"

uniform vec3 hairCol;

void surface(inout Surface s)
{
    vec3 place = rest - vec3(0.0, 1.49, 0.0);
    float turn = atan(place.x, place.z + 0.02);
    float strand = noise(vec2(turn * 22.0, place.y * 9.0)) * 0.6 + noise(vec2(turn * 60.0, place.y * 14.0)) * 0.4;
    s.albedo = hairCol * mix(0.72, 1.22, strand) * mix(0.70, 1.10, smoothstep(-0.12, 0.16, place.y));
    s.wrap = vec3(0.25);
    s.shine = 0.04;

    vec3 alongStrand = normalize(vec3(0.0, 1.0, 0.0) - s.normal * s.normal.y + 0.001);
    float offRing = dot(alongStrand, normalize(normalize(eye - world) + keyDir)) + (strand - 0.5) * 0.18;
    float ring = pow(max(1.0 - offRing * offRing, 0.0), 30.0) * clamp(dot(s.normal, keyDir) * 1.5 + 0.2, 0.0, 1.0);
    s.glow = ring * (hairCol * 0.55 + 0.10) * keyCol * 0.55 * shadowAt(shadowPlace);
}
