// Shades an object on a street by sampling the ground's lightmap.
#include "ground-light.glsl"

#ifdef VERTEX
// xy: position on the lightmap in metres; z: rotation; w: 1 if mirrored.
uniform vec4 _ShadowSetterVars;
uniform vec4 _ShadowMapSize = vec4(1.0);
uniform float Use_Shadow_Setter;
uniform vec4 _HomogenEnvUV;
uniform float MC_HOMOGEN_ENV_UV;
// The object's world position when these values were set, which for a moving object is up to 0.1 s ago.
uniform vec3 _ShadowSetterAnchor;

// Sun and sky visibility at the vertex. Streets are never rotated, so the movement since the anchor needs no rotation.
vec2 lightBelow()
{
    vec2 moved = uWorld[3].xz - _ShadowSetterAnchor.xz;
    vec2 open = vec2(1.0);
    if (MC_HOMOGEN_ENV_UV > 0.0)
    {
        // The lightmap is averaged along the road, or thin shadows would flicker over a fast object.
        vec2 at = _HomogenEnvUV.xy + moved / _ShadowMapSize.xy;
        vec2 stride = vec2(0.0, 0.6 / _ShadowMapSize.y);
        open = (groundLight(at - stride) + groundLight(at) + groundLight(at + stride)) / 3.0;
    }
    else if (Use_Shadow_Setter > 0.0)
    {
        vec2 off = vertexPosition.xz;
        off.x *= 1.0 - 2.0 * _ShadowSetterVars.w;
        float s = sin(_ShadowSetterVars.z);
        float c = cos(_ShadowSetterVars.z);
        off = vec2(c * off.x - s * off.y, s * off.x + c * off.y);
        open = groundLight((_ShadowSetterVars.xy + moved + off) / _ShadowMapSize.xy);
    }
    // The camera sees upright faces, which get little sun, so shade dims the sky light too. Enough remains to keep objects readable.
    return vec2(open.x, mix(0.5, 1.0, open.y * (0.4 + 0.6 * open.x)));
}
#endif
