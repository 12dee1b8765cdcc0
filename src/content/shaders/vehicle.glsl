// Vehicles: two paint colours, a street reflection and rotating wheels. The second UV holds the weight of each paint.
#include "object-light.glsl"

uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);
uniform sampler2D _HeroVehicle_ReflectionMap;
uniform vec4 _Color1 = vec4(1.0);
uniform vec4 _Color2 = vec4(1.0);
uniform float _Rotation;
uniform float _Reflection = 0.35;
uniform vec4 _ReflectionCustomCamPos;
uniform float MC_REFLECTION_CUSTOM_CAM_POS;

#ifdef VERTEX
out vec2 uv;
out vec2 mirrored;
out vec3 normal;
out vec4 paint;
out vec2 open;
out vec4 fog;

void main()
{
    // A negative angle rolls a wheel forward.
    float s = sin(-_Rotation);
    float c = cos(_Rotation);
    mat3 turn = mat3(1.0, 0.0, 0.0, 0.0, c, s, 0.0, -s, c);
    vec3 place = (uWorld * vec4(turn * vertexPosition, 1.0)).xyz;
    normal = normalize(mat3(uWorld) * (turn * vertexNormal));
    vec3 eye = mix(uCameraPosition, _ReflectionCustomCamPos.xyz, MC_REFLECTION_CUSTOM_CAM_POS);
    vec3 seen = reflect(normalize(place - eye), normal);
    mirrored = 0.5 + 0.5 * seen.xy * inversesqrt(max(0.1, 0.5 - 0.5 * seen.z)) * 0.7071;
    vec3 coat = mix(mix(vec3(1.0), _Color1.rgb, vertexTexCoord2.x), _Color2.rgb, vertexTexCoord2.y);
    paint = vec4(vertexColor.rgb * vertexColor.rgb * coat * coat, vertexColor.a);
    uv = vertexTexCoord * _MainTex_ST.xy + _MainTex_ST.zw;
    open = lightBelow();
    place = bend(place);
    fog = fogAt(place);
    gl_Position = toClip(place);
}
#else
in vec2 uv;
in vec2 mirrored;
in vec3 normal;
in vec4 paint;
in vec2 open;
in vec4 fog;
out vec4 color;

void main()
{
    vec3 n = normalize(normal);
    vec3 own = texture(_MainTex, uv).rgb;
    own *= own * paint.rgb;
    vec3 street = texture(_HeroVehicle_ReflectionMap, mirrored).rgb;
    float wrap = clamp(0.72 * dot(n, _SunDirection) + 0.28, 0.0, 1.0);
    vec3 shown = own * (ambient(n) * open.y + _SunColor * open.x * wrap * wrap) + _Reflection * street * street;
    shown = mix(own * 2.2, shown, paint.a);
    color = vec4(tone(mix(shown, fog.rgb, fog.a)), 1.0);
}
#endif
