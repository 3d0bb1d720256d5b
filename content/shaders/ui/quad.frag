#version 330
// A piece of a texture, times a colour, cut to a rounded box with a line along its edge. Alpha is multiplied in everywhere.
in vec4 vTexelAndLocal;
in vec4 vShape;
in vec4 vFill;
in vec4 vInsideClip;
flat in vec2 vEdge;
flat in vec4 vLine;

uniform sampler2D picture;

out vec4 outColor;

float distanceToBox(vec2 point)
{
    float radius = point.y < 0.0 ? vShape.z : vShape.w;
    vec2 corner = abs(point) - vShape.xy + radius;
    return length(max(corner, 0.0)) + min(max(corner.x, corner.y), 0.0) - radius;
}

void main()
{
    float outside = distanceToBox(vTexelAndLocal.zw);
    vec4 line = vLine * clamp(0.5 + outside + vEdge.x, 0.0, 1.0);
    vec4 color = line + textureLod(picture, vTexelAndLocal.xy, 0.0) * vFill * (1.0 - line.a);

    vec2 melt = clamp(min(vInsideClip.xy, vInsideClip.zw), 0.0, 1.0);
    outColor = color * (smoothstep(0.0, 1.0, 0.5 - outside * vEdge.y) * melt.x * melt.y);
}
