uniform vec3 tint0;     // the skin

// Light reaches round skin, red the furthest, and blood glows in its edges.
void flesh(inout Surface s, vec3 albedo)
{
    float edge = 1.0 - max(dot(s.normal, normalize(eye - world)), 0.0);
    s.albedo = albedo;
    s.wrap = mix(vec3(0.34, 0.20, 0.16), vec3(0.50, 0.24, 0.18), tint0.r);
    s.focus = 26.0;
    s.shine = 0.10;
    s.glow = albedo * vec3(0.092, 0.032, 0.026) * edge * edge * s.occlusion;
}
