// Flat pictures on screens.
#include "mask.glsl"

uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);
uniform vec4 _Color = vec4(1.0);

#ifdef VERTEX
out vec2 place;
out vec2 uv;
out vec4 tint;

void main()
{
    vec4 world = uWorld * vec4(vertexPosition, 1.0);
    place = world.xy;
    uv = vertexTexCoord * _MainTex_ST.xy + _MainTex_ST.zw;
    tint = vertexColor * _Color;
    gl_Position = uViewProjection * world;
}
#else
in vec2 place;
in vec2 uv;
in vec4 tint;
out vec4 color;

void main()
{
    if (isOutside(place))
        discard;
    // Small icons look sharper with a slightly larger copy than their size asks for.
    color = texture(_MainTex, uv, -0.8) * tint;
}
#endif
