// Blurs with eight samples on a ring. Applied several times in a row.
#include "blit.glsl"

uniform float _Brightness = 1.0;

// Two horizontal offsets, then the same two vertically.
uniform vec4 _Off;

#ifndef VERTEX
vec3 pair(vec2 step)
{
    return texture(_MainTex, uv + step).rgb + texture(_MainTex, uv - step).rgb;
}

void main()
{
    vec3 ring = pair(vec2(_Off.x, _Off.w)) + pair(vec2(-_Off.y, _Off.z)) + pair(vec2(_Off.x, -_Off.w)) + pair(vec2(_Off.y, _Off.z));
    color = vec4(ring * 0.125 * _Brightness, 1.0);
}
#endif
