// A face is drawn on the head from a few numbers. Places are in metres from the middle of the head in its rest pose.
#include "lit.glsl"
#include "flesh.glsl"

uniform vec3 hairCol;
uniform vec3 browShade; // brows are the hair's colour times this
uniform vec3 lashCol;
uniform vec3 whiteCol;
uniform vec3 eyeCol;
uniform vec4 look;      // gaze right, gaze up, blink, brow slope
uniform vec3 mood;      // smile, mouth open, brow height
uniform vec4 traits;    // beard, freckles, lips and long lashes, brow thickness

const vec3 lipCol = vec3(0.74, 0.14, 0.18);

vec3 place;
vec2 mirrored;
float pixelSize;
float front;

// How much of this pixel a shape on the front of the head covers.
float drawn(float distance)
{
    return cover(distance, pixelSize) * front;
}

// 1 up to the inner radius, 0 from the outer one on.
float within(float inner, float outer, float distance)
{
    return 1.0 - smoothstep(inner, outer, distance);
}

vec3 withBlush(vec3 albedo)
{
    float cheeks = within(0.008, 0.040, length((mirrored - vec2(0.078, -0.047)) / vec2(1.15, 0.85)));
    float nose = within(0.012, 0.030, length(place - vec3(0.0, -0.032, 0.150)));
    float ears = smoothstep(0.128, 0.150, mirrored.x);
    albedo *= mix(vec3(1.0), vec3(1.08, 0.70, 0.66), 0.55 * cheeks * front);
    albedo *= mix(vec3(1.0), vec3(1.04, 0.80, 0.77), 0.6 * nose);
    return albedo * mix(vec3(1.0), vec3(1.00, 0.72, 0.68), 0.5 * ears);
}

vec3 withFreckles(vec3 albedo)
{
    vec2 cheek = mirrored - vec2(0.062, -0.040);
    float column = clamp(round(cheek.x / 0.0125), -2.0, 2.0);
    vec2 freckle = vec2(column, mod(column * 2.0 + 4.5, 3.0) - 1.5) * vec2(0.0125, 0.0095);
    return albedo * mix(vec3(1.0), vec3(0.72, 0.50, 0.40), 0.75 * drawn(length(cheek - freckle) - 0.0022) * traits.y);
}

// A full beard has a trimmed edge; stubble is the same shape, thin and soft.
vec3 withBeard(vec3 albedo)
{
    float fullness = traits.x;
    float moustache = ellipse(vec2(mirrored.x, place.y + 0.072), vec2(0.060, 0.0225));
    float cheekLine = place.y + 0.088 - 0.075 * smoothstep(0.050, 0.150, mirrored.x);
    float throatLine = max(-0.012 - place.z, -0.085 - place.y - 0.9 * max(place.z, 0.0));
    float lips = ellipse(place.xy - vec2(0.0, -0.083), vec2(0.039, 0.0150));
    float edge = max(max(min(cheekLine, moustache + 1.0 - front), throatLine), -lips - 1.0 + front);
    float beard = cover(edge, max(pixelSize, mix(0.022, 0.003, fullness)));
    return mix(albedo, hairCol * 0.9 + tint0 * 0.03 + 0.01, beard * fullness * 0.98);
}

vec3 eyeball(float belowLid)
{
    vec2 fromPupil = vec2(place.x - sign(place.x) * 0.052, place.y - 0.0015) - look.xy * vec2(0.010, 0.009);
    float radius = length(fromPupil / vec2(1.0, 1.10));
    vec3 white = whiteCol * mix(0.62, 1.0, smoothstep(0.0, 0.026, belowLid));
    vec3 iris = mix(eyeCol * 1.5 + 0.05, eyeCol * 0.55, smoothstep(-0.016, 0.016, fromPupil.y));
    iris = mix(iris, eyeCol * 0.25, smoothstep(0.0165, 0.0215, radius));
    iris = mix(iris, vec3(0.012), cover(radius - 0.0112, pixelSize));

    vec3 ball = mix(white, iris, cover(radius - 0.0222, pixelSize));
    ball = mix(ball, vec3(1.9), cover(length(fromPupil - vec2(0.0080, 0.0085)) - 0.0058, pixelSize));
    return mix(ball, vec3(0.9), 0.7 * cover(length(fromPupil + vec2(0.0075, 0.0095)) - 0.0032, pixelSize));
}

// An eye lies between two curves that meet in its corners. The upper one rests on the iris, and sinks onto the lower one to blink.
vec3 withEyes(vec3 albedo, out float inEye)
{
    const float halfWidth = 0.0285;
    float blink = look.z;
    vec2 at = mirrored - vec2(0.0555, 0.001);
    at.y -= at.x * 0.06;
    float arch = sqrt(max(1.0 - at.x * at.x / (halfWidth * halfWidth), 0.0));
    float shut = -0.009 * arch * arch;
    float top = mix(0.0275 * arch, shut, blink);
    float bottom = mix((-0.0255 + 0.005 * max(mood.x, 0.0)) * arch, shut, blink * blink);

    // Near the corners the curves are steep, so there the distance is taken from the ellipses that they lie on.
    float aboveTop = ellipse(vec2(at.x, max(at.y - shut * blink, 0.0)), vec2(halfWidth, max(0.0275 * (1.0 - blink), 0.006)));
    float opening = max(max(at.y - top, bottom - at.y) * max(arch, 0.3), abs(at.x) - halfWidth);
    inEye = drawn(opening) * step(blink, 0.92);
    albedo *= 1.0 - 0.10 * front * within(0.0, 0.010, ellipse(at, vec2(halfWidth, 0.029)));
    albedo = mix(albedo, eyeball(top - at.y), inEye);

    float weight = mix(0.0022, 0.0030, traits.z) + 0.0012 * smoothstep(-0.02, 0.02, at.x);
    float openLash = max(abs(aboveTop - 0.001) - weight, shut * blink - at.y - at.x * 0.08);
    float shutLash = max(abs(at.y - top) - weight * (0.4 + 0.6 * arch), abs(at.x) - halfWidth);
    float flick = segment(at, vec2(0.027, mix(0.009, 0.0, blink)), vec2(0.038, mix(0.017, 0.003, blink))) - 0.0028 + (at.x - 0.027) * 0.14;
    return mix(albedo, lashCol, max(drawn(blink > 0.75 ? shutLash : openLash), drawn(flick) * traits.z));
}

vec3 withBrows(vec3 albedo)
{
    vec2 at = mirrored - vec2(0.0565, 0.0575 + mood.z * 0.014);
    at.y += at.x * at.x * 7.5 - at.x * look.w;
    float thickness = (0.0058 - 0.0022 * smoothstep(-0.01, 0.03, at.x)) * traits.w;
    vec2 beyond = abs(at) - vec2(0.028, thickness - 0.003);
    float brow = length(max(beyond, 0.0)) + min(max(beyond.x, beyond.y), 0.0) - 0.003;
    return mix(albedo, hairCol * browShade, drawn(brow));
}

// A mouth is two curves that meet in its corners.
vec3 withMouth(vec3 albedo)
{
    float smile = clamp(mood.x, 0.0, 1.0);
    float open = mood.y;
    vec2 at = place.xy - vec2(0.0, -0.0760);
    float halfWidth = mix(0.028, 0.041, smile) * mix(1.0, 0.92, open);
    float outward = min(at.x * at.x / (halfWidth * halfWidth), 1.0);
    float corner = mood.x * 0.0065;
    float top = mix(-corner, corner, outward);
    float bottom = min(top, corner - (2.0 * corner + open * 0.036) * (1.0 - outward));
    vec3 line = tint0 * vec3(0.36, 0.16, 0.14);
    vec3 lips = mix(tint0, lipCol, 0.62);

    if (open > 0.03)
    {
        float gap = max(max(at.y - top, bottom - at.y), abs(at.x) - halfWidth);
        float tongue = cover(length((at - vec2(0.0, bottom - 0.004)) * vec2(0.62, 1.0)) - 0.0135, pixelSize) * step(0.3, open);
        vec3 inside = mix(vec3(0.16, 0.012, 0.02), vec3(0.86, 0.24, 0.25), tongue);
        inside = mix(inside, vec3(0.95, 0.95, 0.93), cover(top - 0.0098 - at.y, pixelSize));
        albedo = mix(albedo, lips, drawn(gap - 0.0048) * traits.z);
        albedo = mix(mix(albedo, line, drawn(gap - 0.0018)), inside, drawn(gap));
    }
    else
    {
        // A lighter lower lip lets the mouth show on dark skin too.
        albedo += vec3(0.060, 0.016, 0.014) * front * within(-0.004, 0.002, ellipse(at + vec2(0.0, corner + 0.006), vec2(0.022, 0.007)));
        albedo = mix(albedo, lips, drawn(ellipse(at + vec2(0.0, corner + 0.001), vec2(0.027, 0.0095))) * traits.z);
        albedo = mix(albedo, line, drawn(max(abs(at.y - top) - 0.0027 * (1.0 - 0.55 * outward), abs(at.x) - halfWidth)));
    }
    float dimple = within(0.001, 0.0065, length(vec2(abs(at.x) - halfWidth - 0.0035, (at.y - corner) * 0.6)));
    return albedo * mix(vec3(1.0), vec3(0.86, 0.74, 0.72), front * smile * dimple);
}

void surface(inout Surface s)
{
    place = rest - vec3(0.0, 1.475, 0.012);
    mirrored = vec2(abs(place.x), place.y);
    pixelSize = pixel(place.xy);
    front = smoothstep(0.035, 0.07, place.z);

    float inEye;
    vec3 complexion = withBeard(withFreckles(withBlush(tint0)));
    flesh(s, withMouth(withBrows(withEyes(complexion, inEye))));
    s.shine *= 1.0 - inEye;
}
