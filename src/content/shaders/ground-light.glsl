// A street model's ground lightmap: sun visibility in red, sky visibility in green.
#include "world.glsl"

uniform sampler2D _EnvTex;
uniform float _Environment_ShadowmapMultiplier = 1.0;

vec2 groundLight(vec2 at)
{
    return max(vec2(0.0), 1.0 - (1.0 - texture(_EnvTex, at).rg) * _Environment_ShadowmapMultiplier);
}
