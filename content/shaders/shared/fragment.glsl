// What every fragment shader has: the frame, its output, shadows and shapes with smooth edges.
#include "frame.glsl"

out vec4 outColour;

#if SHADOW_TAPS > 0
uniform sampler2DShadow shadowMap;
#endif

// 0 in the key light's shadow, 1 outside. Each tap already blends four texels.
float shadowAt(vec3 place)
{
    place.z = min(place.z - 0.0012, 1.0);
#if SHADOW_TAPS == 0
    return 1.0;
#elif SHADOW_TAPS == 1
    return texture(shadowMap, place);
#else
    vec3 step = vec3(1.5, 0.6, 0.0) * shadowTexel;
    vec3 across = vec3(-step.y, step.x, 0.0);
    return 0.25 * (texture(shadowMap, place + step) + texture(shadowMap, place - step)
                 + texture(shadowMap, place + across) + texture(shadowMap, place - across));
#endif
}

// Darkens the picture's corners. Done by each surface, it saves a pass over the whole picture.
vec3 vignetted(vec3 colour)
{
    vec2 fromMiddle = gl_FragCoord.xy * vec2(pixelWidth, pixelHeight) * 2.0 - 1.0;
    return colour * (1.0 - vignette * smoothstep(0.35, 2.0, dot(fromMiddle, fromMiddle)));
}

// The size of a pixel on a surface.
float pixel(vec2 place)
{
    return max(length(fwidth(place)) * 0.7, 1e-5);
}

// How much of a pixel a shape covers whose edge is so far away.
float cover(float distance, float pixelSize)
{
    return clamp(0.5 - distance / pixelSize, 0.0, 1.0);
}
