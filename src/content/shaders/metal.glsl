// Coins and other polished objects, shaded with a matcap.
#include "world.glsl"
#include "instancing.glsl"

uniform sampler2D _MainTex;

// Spin in radians per second (x) and per metre along the road (y).
uniform vec2 _Turning;

#ifdef VERTEX
out vec3 normal;
out vec3 view;
out vec3 paint;
out vec4 fog;

void main()
{
    mat4 world = instanceWorld();
    float angle = _Turning.x * uTime + _Turning.y * world[3].z;
    mat3 turn = mat3(cos(angle), 0.0, -sin(angle), 0.0, 1.0, 0.0, sin(angle), 0.0, cos(angle));
    vec3 place = (world * vec4(turn * vertexPosition, 1.0)).xyz;
    normal = mat3(world) * turn * vertexNormal;
    view = uCameraPosition - place;
    paint = vertexColor.rgb * vertexColor.rgb;
    place = bend(place);
    fog = fogAt(place);
    gl_Position = toClip(place);
}
#else
in vec3 normal;
in vec3 view;
in vec3 paint;
in vec4 fog;
out vec4 color;

void main()
{
    vec3 mirrored = reflect(-normalize(view), normalize(normal));
    vec2 seen = 0.5 + 0.322 * mirrored.xy * inversesqrt(max(0.05, 0.5 - 0.5 * mirrored.z));
    vec3 studio = texture(_MainTex, clamp(seen, 0.02, 0.98)).rgb;
    studio *= studio;
    vec3 shown = 2.6 * paint * studio + 0.5 * studio * studio;
    color = vec4(min(vec3(1.0), sqrt(mix(shown, fog.rgb, 0.6 * fog.a))), 1.0);
}
#endif
