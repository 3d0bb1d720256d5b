// Patterns, collar and print are drawn from the place in the rest pose, so they stay sharp on any mesh.
#include "lit.glsl"

uniform vec3 tint0;             // cloth
uniform vec3 tint1;             // second cloth
uniform vec3 tint2;             // trim and print
uniform int pattern;            // a ShirtPattern
uniform sampler2D texture0;     // the print: chest left, back right; white is its fill, black its outline

float pixelSize;
float side;
float alongArm;

float drawn(float distance)
{
    return cover(distance, pixelSize);
}

// Each pattern gives two distances: to the second cloth, and to the trim.
vec2 panels()
{
    float panel = max(abs(rest.z + 0.005) - mix(0.062, 0.020, smoothstep(0.80, 1.10, rest.y)), rest.y - 1.09);
    float shoulder = max(abs(rest.z) - 0.016, 1.16 - rest.y - alongArm);
    return vec2(min(panel, shoulder), abs(panel) - 0.003);
}

vec2 yoke()
{
    float seam = rest.y - 1.010 - side * 0.50;
    return max(vec2(seam, abs(seam - 0.014) - 0.006), min(side - 0.158, rest.y - 1.0));
}

vec2 sash()
{
    float seam = rest.y - 1.12 + rest.x * 0.9;
    return vec2(seam, min(abs(seam) - 0.009, abs(seam - 0.024) - 0.003));
}

vec2 raglan()
{
    float seam = (1.325 - rest.y - side * 1.45) * 0.57;
    return vec2(max(seam, 1.0 - rest.y), abs(rest.y - 0.845) - 0.005);
}

vec2 band()
{
    float edge = abs(rest.y - 0.985) - 0.034;
    return vec2(edge, abs(edge - 0.012) - 0.005);
}

// Chevrons that grow towards the hem until they meet.
vec2 fade()
{
    const float spacing = 0.036;
    float height = rest.y - side * 0.35;
    float halfWidth = spacing * 0.5 * (1.04 - height) / 0.20;
    return vec2(abs(mod(height, spacing) - spacing * 0.5) - halfWidth, 1.0);
}

vec2 stripes()
{
    float edge = abs(mod(side, 0.084) - 0.042) - 0.019;
    return max(vec2(edge, abs(edge) - 0.0014), side - 0.150);
}

vec2 bolt()
{
    float zigzag = abs(mod(rest.x + 0.02, 0.11) - 0.055) * 0.9;
    float seam = (rest.y - 0.955 - rest.x * 0.35 - zigzag) * 0.7;
    return vec2(seam, abs(seam) - 0.008);
}

vec2 waistcoat()
{
    float opening = rest.z > 0.0 ? (rest.y - 1.07) * 0.4 - side : -1.0;
    float armhole = min(side - 0.118, rest.y - 1.04 + (side - 0.118));
    vec2 fromButton = vec2(rest.x, mod(rest.y, 0.06) - 0.03);
    return vec2(max(opening, max(armhole, side - 0.18)), max(length(fromButton) - 0.007, max(rest.y - 1.07, -rest.z)));
}

vec2 design()
{
    switch (pattern)
    {
        case 0: return panels();
        case 1: return yoke();
        case 2: return sash();
        case 3: return raglan();
        case 4: return band();
        case 5: return fade();
        case 6: return stripes();
        case 7: return bolt();
        default: return waistcoat();
    }
}

vec3 cloth()
{
    vec2 distances = design();
    vec3 body = mix(mix(tint0, tint1, drawn(distances.x)), tint2, drawn(distances.y));
    bool isFormal = pattern == 8;
    if (isFormal)
        return body;

    float sleeve = step(0.172, side) * step(0.95, rest.y);
    body = mix(body, tint1, drawn(0.108 - alongArm) * sleeve);
    body = mix(body, tint2, drawn(abs(alongArm - 0.104) - 0.0045) * sleeve);
    return mix(body, tint2, drawn(ellipsoid(rest - vec3(0.0, 1.280, 0.010), vec3(0.070, 0.060, 0.082)) - 0.014));
}

vec3 withPrint(vec3 albedo)
{
    float back = step(rest.z, 0.0);
    vec2 at = vec2(0.5 + rest.x * (2.0 * back - 1.0) / 0.36, (1.20 - rest.y) / 0.36);
    float inside = step(side, 0.17) * step(abs(at.y - 0.5), 0.5) * smoothstep(0.02, 0.05, abs(rest.z));
    vec4 print = texture(texture0, vec2((at.x + back) * 0.5, at.y)) * inside;

    // The outline is dark around light letters and light around dark ones, or they drown in the pattern.
    vec3 outline = tint2.r + tint2.g > 0.3 ? min(tint0, tint1) * vec3(0.3, 0.12, 0.3) + vec3(0.005, 0.005, 0.06) : vec3(0.9, 0.86, 0.76);
    return albedo * (1.0 - print.a) + outline * (print.a - print.r) + tint2 * print.r;
}

// A few soft folds hang from the armpits towards the waist.
void fold(inout Surface s)
{
    float depth = (1.0 - smoothstep(0.92, 1.08, rest.y)) * smoothstep(0.0, 0.09, side);
    float wave = sin(rest.y * 70.0 - side * 52.0 + sin(rest.x * 19.0) * 1.6);
    s.normal = normalize(s.normal + vec3(0.0, wave * depth * 0.10, 0.0));
}

void surface(inout Surface s)
{
    pixelSize = max(length(fwidth(rest)) * 0.6, 1e-5);
    side = abs(rest.x);
    alongArm = (side - 0.158 - rest.y + 1.185) * 0.7071;
    s.albedo = withPrint(cloth());
    s.wrap = vec3(0.22);
    s.focus = 14.0;
    fold(s);
}
