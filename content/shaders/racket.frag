// Here the rest place is the racket's own: from the fist, y to the tip, z out of the forehand rubber. uv2.x is 1 on the handle.
#include "lit.glsl"

uniform vec3 tint0;     // forehand rubber
uniform vec3 tint1;     // backhand rubber
uniform vec3 tint2;     // edge tape, and the handle's inlay

const vec3 wood = vec3(0.72, 0.42, 0.19);

vec3 rubber(float pixelSize)
{
    vec2 at = rest.xy - vec2(0.0, 0.150);
    vec3 albedo = (rest.z > 0.0 ? tint0 : tint1) * mix(1.10, 0.84, smoothstep(0.02, 0.085, length(at)));
    float emblem = segment(vec2(abs(at.x), at.y + 0.044), vec2(0.011, 0.008), vec2(0.0, -0.008)) - 0.003;
    return mix(albedo, vec3(0.95), 0.9 * cover(emblem, pixelSize));
}

void surface(inout Surface s)
{
    float pixelSize = pixel(rest.xy);
    float throat = cover(rest.y - 0.082, pixelSize);
    vec3 blade = mix(abs(rest.z) < 0.0045 ? tint2 : rubber(pixelSize), wood, throat);
    vec3 handle = mix(wood * 0.85, tint2, cover(abs(rest.x) - 0.0035, pixelSize));
    s.albedo = mix(blade, handle, uv2.x);
    s.wrap = vec3(0.25);
    s.focus = 24.0;
    s.shine = 0.10;
    s.rim = 0.8;
}
