// Light, haze and tone. Large flat surfaces call these for each vertex, all others for each pixel.

struct Surface
{
    vec3 albedo;
    vec3 normal;
    float occlusion;
    vec3 wrap;      // how far light reaches round into the shade, in red, green and blue
    float focus;    // how small the highlight is
    float shine;
    float rim;
    vec3 glow;
};

vec3 toLinear(vec3 colour)
{
    return colour * colour * (0.71 + 0.29 * colour);
}

// lit is 0 in the key light's shadow and 1 outside of it.
vec3 light(Surface s, vec3 place, float lit)
{
    vec3 toEye = normalize(eye - place);
    float facing = dot(s.normal, keyDir);
    vec3 diffuse = clamp((facing + s.wrap) / (1.0 + s.wrap), 0.0, 1.0);
    diffuse *= diffuse * (3.0 - 2.0 * diffuse) * 0.35 + 0.65;
    vec3 ambient = mix(groundCol, skyCol, s.normal.y * 0.5 + 0.5) * s.occlusion;

    float away = 1.0 - clamp(dot(s.normal, toEye), 0.0, 1.0);
    float edge = away * away * (0.5 + 0.5 * away);
    vec3 rim = (rimCol * smoothstep(-0.1, 0.8, dot(s.normal, rimDir)) + skyCol * 0.25 * max(s.normal.y, 0.0)) * edge * s.rim;
    float highlight = pow(max(dot(s.normal, normalize(toEye + keyDir)), 0.0), s.focus) * s.shine * max(facing, 0.0);

    return s.albedo * (keyCol * diffuse * lit * mix(1.0, s.occlusion, 0.35) + ambient)
         + keyCol * highlight * lit
         + rim * mix(s.occlusion, 1.0, 0.4) * (0.10 + 1.05 * s.albedo)
         + s.glow;
}

vec3 haze(vec3 colour, vec3 place)
{
    return mix(fogCol, colour, exp(-length(eye - place) * fogDensity));
}

// Rolls off highlights with their hue kept, and ends in display colours.
vec3 tone(vec3 colour)
{
    const float knee = 0.76;
    const float room = 1.0 - knee;
    float low = min(colour.r, min(colour.g, colour.b));
    colour -= low < 0.08 ? low - 6.25 * low * low : 0.04;

    float peak = max(max(colour.r, knee), max(colour.g, colour.b));
    float rolled = 1.0 - room * room / (peak + room - knee);
    colour = mix(vec3(rolled), colour * rolled / peak, 1.0 / (0.15 * (peak - rolled) + 1.0));

    // Two square roots come within half a percent of the power 1 / 2.2, at a fraction of its cost.
    vec3 root = sqrt(max(colour, 0.0));
    return 0.98 * root + 0.08 * sqrt(root) - 0.06 * colour;
}
