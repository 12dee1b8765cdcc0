// The sky: a background texture without world bend or fog.
#include "vertex.glsl"

uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);

#ifdef VERTEX
out vec2 uv;

void main()
{
    uv = vertexTexCoord * _MainTex_ST.xy + _MainTex_ST.zw;
    gl_Position = uViewProjection * uWorld * vec4(vertexPosition, 1.0);
    gl_Position.z = gl_Position.w * 0.99999;
}
#else
in vec2 uv;
out vec4 color;

void main()
{
    color = vec4(texture(_MainTex, uv).rgb, 1.0);
}
#endif
