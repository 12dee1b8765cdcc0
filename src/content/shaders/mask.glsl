// The GUI's clip rectangle in world space: min x, min y, max x, max y.
#include "vertex.glsl"

uniform vec4 _Mask = vec4(-1e9, -1e9, 1e9, 1e9);

bool isOutside(vec2 place)
{
    return any(lessThan(place, _Mask.xy)) || any(greaterThan(place, _Mask.zw));
}
