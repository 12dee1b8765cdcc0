// Unlit quads that fade with fog: shadows, glows and beams.
#include "world.glsl"

uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);
uniform vec4 _Color = vec4(1.0);

#ifdef VERTEX
out vec2 uv;
out vec4 tint;

void main()
{
    vec3 place = bend((uWorld * vec4(vertexPosition, 1.0)).xyz);
    uv = vertexTexCoord * _MainTex_ST.xy + _MainTex_ST.zw;
    tint = vertexColor * _Color;
    tint.a *= 1.0 - fogAt(place).a;
    gl_Position = toClip(place);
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
