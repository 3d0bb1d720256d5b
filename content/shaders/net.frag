// A mesh of 12.5 mm that melts into an even veil far away, instead of flickering.
#include "unlit.glsl"

uniform vec3 tint0;

void main()
{
    vec2 cell = rest.xy / 0.0125;
    vec2 cellsPerPixel = max(fwidth(cell), 0.001);
    vec2 threads = clamp((abs(fract(cell) - 0.5) - 0.39) / cellsPerPixel + 0.5, 0.0, 1.0);
    float melt = smoothstep(0.22, 0.55, max(cellsPerPixel.x, cellsPerPixel.y));
    outColour = vec4(sqrt(tint0), 1.0) * mix(max(threads.x, threads.y), 0.42, melt);
}
