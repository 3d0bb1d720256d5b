// The vertex colour's blue tells the material, in steps of 40 / 255: rubber, other rubber, wood, grip, edge tape.
#include "lit.glsl"

uniform vec3 tint0;     // forehand rubber
uniform vec3 tint1;     // backhand rubber

vec3 rubber(vec3 tint)
{
    vec3 fromGrip = rest - vec3(0.51156, 0.78902, 0.0);
    vec2 onBlade = vec2(dot(fromGrip, vec3(0.56569, -0.56569, -0.6)), dot(fromGrip, vec3(0.42426, -0.42426, 0.8)) - 0.150);
    float pixelSize = pixel(onBlade);
    float radius = length(onBlade);
    tint *= mix(1.12, 0.86, smoothstep(0.02, 0.085, radius)) * (1.0 - 0.36 * cover(abs(radius - 0.0785) - 0.0014, pixelSize));

    float logo = segment(vec2(abs(onBlade.x), onBlade.y + 0.048), vec2(0.012, 0.009), vec2(0.0, -0.009)) - 0.0032;
    return mix(tint, vec3(0.95), 0.9 * cover(logo, pixelSize));
}

void surface(inout Surface s)
{
    float material = colour.b * 255.0 / 40.0;
    bool isRubber = material < 1.5;
    vec3 sheet = rubber(material < 0.5 ? tint0 : tint1);
    vec3 frame = material < 2.5 ? vec3(0.62, 0.36, 0.16) : material < 3.5 ? vec3(0.70, 0.44, 0.22) : vec3(0.10, 0.10, 0.12);
    s.albedo = isRubber ? sheet : frame;
    s.occlusion = 1.0;
    s.wrap = vec3(0.25);
    s.focus = isRubber ? 18.0 : 40.0;
    s.shine = isRubber ? 0.16 : 0.25;
    s.rim = 0.8;
}
