// Half of a Gaussian blur: along x or along y.
uniform sampler2D texture0;
uniform vec2 stride;
in vec2 uv;
out vec4 outColour;

vec4 pairAt(float texels)
{
    return texture(texture0, uv + stride * texels) + texture(texture0, uv - stride * texels);
}

void main()
{
    outColour = texture(texture0, uv) * 0.160 + pairAt(1.44) * 0.264 + pairAt(3.36) * 0.123 + pairAt(5.29) * 0.033;
}
