// What standard.vert hands to a fragment shader. Without centroid, bright pixels appear along smoothed edges.
centroid VARYING vec3 world;
centroid VARYING vec3 normal;
VARYING vec3 rest;      // patterns take its derivatives, which centroid leaves undefined
centroid VARYING vec3 shadowPlace;
centroid VARYING vec4 colour;
centroid VARYING vec2 uv;
centroid VARYING vec2 uv2;
