// Characters, helpers and loot: per-pixel lighting with a specular highlight and a one-sided rim light. Supports skinning.
#include "object-light.glsl"

uniform vec4 _Color = vec4(1.0);
uniform vec3 _RimColor = vec3(0.7, 0.9, 1.1);
uniform float _Gloss = 0.12;

// Direction of the rim light.
uniform vec3 _LightPos = vec3(0.55, 0.6, 0.0);

// 1 if the final pass draws an outline around the figure. It finds the figure by its zero alpha.
uniform float _Outline;

// How much brighter the colours are than normal.
uniform float _Flash;

#ifdef VERTEX
uniform mat4 uBones[64];
uniform int uBoneCount;
out vec3 normal;
out vec3 view;
out vec4 paint;
out vec2 open;
out vec4 fog;

void main()
{
    mat4 pose = uWorld;
    if (uBoneCount > 0)
    {
        // The sum of 16-bit weights is not exactly 1. Kilometres from the origin, the difference would move vertices by decimetres.
        vec4 weights = vertexWeights / dot(vertexWeights, vec4(1.0));
        pose = uBones[int(vertexBones.x)] * weights.x + uBones[int(vertexBones.y)] * weights.y
            + uBones[int(vertexBones.z)] * weights.z + uBones[int(vertexBones.w)] * weights.w;
    }
    vec3 place = (pose * vec4(vertexPosition, 1.0)).xyz;
    normal = mat3(pose) * vertexNormal;
    view = uCameraPosition - place;
    paint = vec4(vertexColor.rgb * vertexColor.rgb * _Color.rgb * _Color.rgb, vertexColor.a);
    open = lightBelow();
    place = bend(place);
    fog = fogAt(place);
    gl_Position = toClip(place);
}
#else
in vec3 normal;
in vec3 view;
in vec4 paint;
in vec2 open;
in vec4 fog;
out vec4 color;

void main()
{
    vec3 n = normalize(normal);
    vec3 v = normalize(view);
    float wrap = clamp(0.72 * dot(n, _SunDirection) + 0.28, 0.0, 1.0);
    float gloss = _Gloss * pow(max(0.0, dot(n, normalize(_SunDirection + v))), 20.0);
    float rim = 1.0 - abs(dot(n, v));
    rim *= rim;
    rim *= rim * clamp(dot(n, _LightPos) + 0.25, 0.0, 1.0);
    vec3 shown = paint.rgb * (ambient(n) * open.y + _SunColor * open.x * wrap * wrap) + _RimColor * open.y * rim + _SunColor * open.x * gloss;
    shown = mix(paint.rgb * 2.2, shown, paint.a);
    shown *= 1.0 + 0.7 * _Flash;
    color = vec4(tone(mix(shown, fog.rgb, fog.a)), 1.0 - _Outline);
}
#endif
