// What holds for a whole picture. All light is linear. The order is that of FrameUniforms.cs.
layout(std140) uniform Frame
{
    mat4 viewProjection;
    mat4 shadowProjection;
    vec3 eye;        float time;
    vec3 keyDir;     float shadowTexel;
    vec3 keyCol;     float vignette;
    vec3 skyCol;     float fogDensity;
    vec3 groundCol;  float backdropBlur;
    vec3 rimDir;     float pixelWidth;     // as a share of the picture
    vec3 rimCol;     float pixelHeight;
    vec3 fogCol;
};
