// Polished metal in the vertex's colour. It mirrors a made-up studio: a bright sky, a dark horizon and two tall lamps.
#include "lit.glsl"

void surface(inout Surface s)
{
    vec3 tint = toLinear(colour.rgb);
    vec3 mirrored = reflect(normalize(world - eye), s.normal);
    float around = atan(mirrored.x, mirrored.z);
    float sky = smoothstep(-0.9, 0.5, mirrored.y);
    float lamps = 1.0 - smoothstep(0.22, 0.42, abs(around - 1.0)) + 0.4 * (1.0 - smoothstep(0.1, 0.3, abs(around + 1.7)));
    float shade = 0.45 + 0.55 * smoothstep(0.2, 0.8, abs(around + 0.7));

    s.albedo = tint * 0.3;
    s.occlusion = 1.0;
    s.focus = 60.0;
    s.shine = 0.6;
    s.glow = mix(tint * tint * 0.4, tint * 0.85, sky) * shade + mix(tint, vec3(1.0), 0.35) * lamps * 0.7;
}
