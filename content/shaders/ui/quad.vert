#version 330
// All lengths are pixels, y down. The inputs are the members of UiVertex.
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 texel;
layout(location = 2) in vec2 local;
layout(location = 3) in vec4 shape;
layout(location = 4) in vec2 edge;
layout(location = 5) in vec4 fill;
layout(location = 6) in vec4 line;

uniform vec2 screenSize;
uniform vec4 clipRect;   // left, top, right, bottom
uniform vec4 clipFade;   // over how many pixels each of these edges melts

out vec4 vTexelAndLocal;
out vec4 vShape;
out vec4 vFill;
out vec4 vInsideClip;
flat out vec2 vEdge;
flat out vec4 vLine;

void main()
{
    vTexelAndLocal = vec4(texel, local);
    vShape = shape;
    vFill = fill;
    vInsideClip = vec4(position - clipRect.xy, clipRect.zw - position) / max(clipFade, 0.25);
    vEdge = vec2(edge.x, 1.0 / edge.y);
    vLine = line;
    gl_Position = vec4((position / screenSize * 2.0 - 1.0) * vec2(1.0, -1.0), 0.0, 1.0);
}
