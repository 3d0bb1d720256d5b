// For surfaces with a main of their own. Those that blend give a colour that is multiplied by its alpha.
#include "fragment.glsl"
#include "varyings.glsl"
