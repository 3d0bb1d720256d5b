// The inputs of every vertex shader, and the way from the mesh into the world.
#include "frame.glsl"

layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec3 vertexRest;
layout(location = 3) in vec4 vertexColour;
layout(location = 4) in vec2 vertexUv;
layout(location = 5) in vec2 vertexUv2;

uniform mat4 model;

#ifdef SKINNED
layout(location = 6) in vec4 vertexBones;
layout(location = 7) in vec4 vertexWeights;
uniform vec4 bones[64 * 3];     // three rows a bone

vec4 blendedRow(ivec4 row)
{
    return bones[row.x] * vertexWeights.x + bones[row.y] * vertexWeights.y
         + bones[row.z] * vertexWeights.z + bones[row.w] * vertexWeights.w;
}
#endif

#ifdef INSTANCED
layout(location = 8) in mat4 instancePlacement;
layout(location = 12) in vec4 instanceColour;
#endif

struct Corner { vec3 world; vec3 normal; vec4 colour; };

Corner placeCorner()
{
    vec4 position = vec4(vertexPosition, 1.0);
    vec4 normal = vec4(vertexNormal, 0.0);
    vec4 colour = vertexColour;
#ifdef SKINNED
    ivec4 first = ivec4(vertexBones) * 3;
    mat3x4 skin = mat3x4(blendedRow(first), blendedRow(first + 1), blendedRow(first + 2));
    position.xyz = position * skin;
    normal.xyz = normal * skin;
#endif
#ifdef INSTANCED
    position = instancePlacement * position;
    normal = instancePlacement * normal;
    colour *= instanceColour;
#endif
    return Corner((model * position).xyz, normalize((model * normal).xyz), colour);
}

// The place in the shadow map, taken a little off the surface so that it doesn't shade itself.
vec3 placeInShadowMap(Corner corner)
{
    vec4 place = shadowProjection * vec4(corner.world + corner.normal * 0.012, 1.0);
    return place.xyz * (0.5 - vec3(shadowTexel, shadowTexel, 0.0)) + 0.5;
}
