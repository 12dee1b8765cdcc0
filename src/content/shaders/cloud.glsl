// Billboards of dust and smoke, which take the light of the scene, and of fire (FIRE), which shines by itself.
#include "world.glsl"

uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);

#ifdef VERTEX
out vec2 uv;
out vec4 tint;

#ifdef FIRE
const float halfDepth = 1.0;
#else
const float halfDepth = 0.5;
#endif

void main()
{
    vec3 place = bend((uWorld * vec4(vertexPosition, 1.0)).xyz);
    uv = vertexTexCoord * _MainTex_ST.xy + _MainTex_ST.zw;
    tint = vertexColor;
#ifndef FIRE
    tint.rgb = tone(tint.rgb * tint.rgb * (ambient(vec3(0.0)) + 0.6 * _SunColor));
#endif
    tint.a *= 1.0 - fogAt(place).a;
    gl_Position = toClip(place);
    // A cloud has a volume, so it is tested against the depth of its front. Otherwise the ground or a body would cut it off along a hard line.
    vec3 ahead = uCameraPosition - place;
    vec4 front = toClip(place + ahead * min(0.5, halfDepth / length(ahead)));
    gl_Position.z = front.z / front.w * gl_Position.w;
}
#else
in vec2 uv;
in vec4 tint;
out vec4 color;

void main()
{
    color = texture(_MainTex, uv) * tint;
}
#endif
