// Distances to shapes, negative inside, and noise.

float ellipse(vec2 point, vec2 radii)
{
    float scaled = length(point / radii);
    return scaled * (scaled - 1.0) / max(length(point / (radii * radii)), 1e-4);
}

float ellipsoid(vec3 point, vec3 radii)
{
    float scaled = length(point / radii);
    return scaled * (scaled - 1.0) / max(length(point / (radii * radii)), 1e-4);
}

float segment(vec2 point, vec2 from, vec2 to)
{
    vec2 way = to - from;
    return length(point - from - way * clamp(dot(point - from, way) / dot(way, way), 0.0, 1.0));
}

float hash(vec2 cell)
{
    vec2 mixed = fract(cell * vec2(0.3183, 0.3679) + vec2(0.71, 0.113)) * 50.0;
    return fract(mixed.x * mixed.y * (mixed.x + mixed.y));
}

float noise(vec2 point)
{
    vec2 cell = floor(point);
    vec2 within = smoothstep(0.0, 1.0, point - cell);
    float below = mix(hash(cell), hash(cell + vec2(1, 0)), within.x);
    float above = mix(hash(cell + vec2(0, 1)), hash(cell + vec2(1, 1)), within.x);
    return mix(below, above, within.y);
}
