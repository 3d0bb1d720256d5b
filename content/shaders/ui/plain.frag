#version 330
// For veils and backdrops: with no texture, corners or line to work out, a software renderer fills them several times as fast.
in vec4 vFill;

out vec4 outColor;

void main()
{
    outColor = vFill;
}
