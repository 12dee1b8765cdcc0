// Water surface, drawn over mirrored buildings. The red and green channels of _MainTex scroll independently: they blend the two water
// colours and form foam where both are high. Vertex colour shades the surface, and vertex alpha scales the wavelength.
#include "world.glsl"

uniform sampler2D _MainTex;
uniform vec4 _Water_MainTexTiling = vec4(0.16, 0.10, 0.0, 0.0);
uniform vec4 _Water_Layer1Tiling = vec4(0.23, 0.15, 0.0, 0.0);
uniform vec4 _Water_Layer2Tiling;
uniform vec3 _Water_MainColor = vec3(0.11, 0.53, 0.65);
uniform vec3 _Water_Layer1Color = vec3(0.25, 0.78, 0.78);
// Alpha is the opacity of the foam.
uniform vec4 _FoamColor = vec4(0.91, 1.0, 0.98, 1.0);
uniform float _Water_Layer1Intensity = 1.0;
uniform float _Water_Layer2Intensity;

#ifdef VERTEX
out vec2 first;
out vec2 second;
out vec2 third;
out float near;
out vec3 shade;
out vec4 fog;

void main()
{
    vec3 place = (uWorld * vec4(vertexPosition, 1.0)).xyz;
    vec2 spot = place.xz / vertexColor.a;
    first = spot * _Water_MainTexTiling.xy + _Water_MainTexTiling.zw;
    second = spot * _Water_Layer1Tiling.xy + _Water_Layer1Tiling.zw;
    third = spot * _Water_Layer2Tiling.xy + _Water_Layer2Tiling.zw;
    shade = vertexColor.rgb;
    near = clamp(1.0 - (place.z - uCameraPosition.z) / 34.0, 0.0, 1.0);
    place = bend(place);
    fog = fogAt(place);
    gl_Position = toClip(place);
}
#else
in vec2 first;
in vec2 second;
in vec2 third;
in float near;
in vec3 shade;
in vec4 fog;
out vec4 color;

void main()
{
    float r = texture(_MainTex, first).r;
    float g = texture(_MainTex, second).g * _Water_Layer1Intensity;
    float waves = 0.7 * r + 0.5 * g - 0.1;
    if (_Water_Layer2Intensity > 0.0)
        waves += _Water_Layer2Intensity * (texture(_MainTex, third).b - 0.5);
    float foam = _FoamColor.a * smoothstep(0.34, 0.46, r * g);
    vec3 shown = mix(mix(_Water_MainColor, _Water_Layer1Color, clamp(waves, 0.0, 1.0)), _FoamColor.rgb, 0.85 * foam);
    shown *= shade;
    shown = sqrt(mix(shown * shown, fog.rgb, 0.7 * fog.a));
    color = vec4(shown, min(1.0, mix(0.42, 0.80, near) + 0.5 * foam));
}
#endif
