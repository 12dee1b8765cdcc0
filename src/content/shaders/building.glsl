// Buildings, props and lane objects: a texture lit by baked vertex lighting. The second UV holds sun and sky visibility. Vertex alpha below
// 1 makes a surface emissive. The bone weights are the amounts of wind flutter, heave and roll. Lane objects also sample sun and sky
// visibility from the ground's lightmap.
#include "object-light.glsl"

uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);
uniform float _Shine = 0.35;
// Colour that windows reflect by day; alpha is the fraction of their interior light that it replaces. Windows below a roof have a texture
// alpha of 0.5 and stay lit.
uniform vec4 _PaneColor = vec4(0.0);
// Details dither in over the last fifth of this distance, which hides pop-in.
uniform float _Sight = 1000.0;
// Brightness factor of the lamps of lane objects, which are more emissive than signs and less than beams.
uniform float _LampGlow = 1.0;

#ifdef VERTEX
out vec2 uv;
out vec3 light;
out vec4 fog;
out float away;

vec3 sway(vec3 place)
{
    float gust = 2.7 * uTime + 1.1 * place.x + 0.6 * place.z;
    float wave = 1.2 * uTime + 0.08 * place.z;
    vec3 flutter = vertexWeights.x * vec3(0.5 * sin(1.7 * gust), 0.25 * sin(gust), sin(gust));
    return place + flutter + vec3(0.0, vertexWeights.y * sin(wave) + vertexWeights.z * sin(0.7 * wave + 1.0), 0.0);
}

void main()
{
    vec3 place = bend(sway((uWorld * vec4(vertexPosition, 1.0)).xyz));
    vec3 normal = normalize(mat3(uWorld) * vertexNormal);
    vec2 open = vertexTexCoord2;
    float emission = 1.6;
#ifdef LANE_OBJECT
    open *= lightBelow();
    bool isLamp = vertexColor.a > 0.05 && vertexColor.a < 0.25;
    emission *= isLamp ? _LampGlow : 1.0;
#endif
    vec3 lit = ambient(normal) * open.y + _SunColor * max(0.0, dot(normal, _SunDirection)) * open.x;
    light = vertexColor.rgb * vertexColor.rgb * mix(vec3(emission), lit, vertexColor.a);
    uv = vertexTexCoord * _MainTex_ST.xy + _MainTex_ST.zw;
    fog = fogAt(place);
#ifdef LANE_OBJECT
    // Reduces light fog on lane objects so that obstacles stand out, but keeps the maximum fog, in which distant ones fade in.
    fog.a *= fog.a / max(0.001, _FogMax);
#endif
    away = distance(place, uCameraPosition);
    gl_Position = toClip(place);
}
#else
in vec2 uv;
in vec3 light;
in vec4 fog;
in float away;
out vec4 color;

void main()
{
#ifdef DETAIL
    if (5.0 * (1.0 - away / _Sight) < fract(dot(gl_FragCoord.xy, vec2(0.755, 0.570))))
        discard;
#endif
#ifdef MIRROR
    vec4 paint = texture(_MainTex, uv + vec2(0.0022 * sin(900.0 * uv.y), 0.0));
#else
    // Negative mip bias, because most walls are seen at a grazing angle.
    vec4 paint = texture(_MainTex, uv, -0.4);
#endif
    vec3 own = paint.rgb * paint.rgb;
    float brightness = dot(own, vec3(0.3, 0.6, 0.1));
    own = mix(own, brightness * _PaneColor.rgb, _PaneColor.a * clamp(2.5 - 5.0 * paint.a, 0.0, 1.0));
    vec3 shown = own * (light + _Shine * (1.0 - paint.a));
    color = vec4(tone(mix(shown, fog.rgb, fog.a)), 1.0);
}
#endif
