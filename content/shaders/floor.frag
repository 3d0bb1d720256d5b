// The court: a mat with faint chevrons, or planks, and a line round it. It fills half the picture, so keep it cheap.
#include "fragment.glsl"

uniform float planks;   // 0 or 1

in vec3 litColour;
in vec3 shadedColour;
in vec3 shadowPlace;
in vec2 place;

float chevrons(vec2 mirrored)
{
    return 1.0 - 0.035 * clamp((abs(fract((mirrored.y + mirrored.x * 0.5) * 0.42) - 0.5) - 0.25) * 60.0, 0.0, 1.0);
}

float grain()
{
    float lane = floor(place.x * 6.0);
    float plank = floor(place.y * 0.6 + lane * 0.37);
    return 0.95 + 0.11 * fract(lane * lane * 0.173 + plank * 0.618);
}

// How much of the pixel lies outside of a rectangle round the table.
float beyond(vec2 halfSize, vec2 mirrored, vec2 pixelsPerMetre)
{
    vec2 pixels = (mirrored - halfSize) * pixelsPerMetre;
    return clamp(max(pixels.x, pixels.y) + 0.5, 0.0, 1.0);
}

void main()
{
    vec2 mirrored = abs(place);
    vec2 pixelsPerMetre = 1.0 / (fwidth(place) + 1e-5);
    float outside = beyond(vec2(3.2, 5.7), mirrored, pixelsPerMetre);
    float line = beyond(vec2(3.155, 5.655), mirrored, pixelsPerMetre) - outside;

    float lit = shadowAt(shadowPlace);
    vec3 mat = mix(shadedColour, litColour, lit) * mix(chevrons(mirrored), grain(), planks) * (1.0 - 0.28 * outside);
    outColour = vec4(vignetted(mix(mat, vec3(0.42 + 0.30 * lit) + litColour * 0.3, line)), 1.0);
}
