// Roads and squares: a tiling texture lit by a lightmap of sun (red) and sky (green) visibility.
#include "ground-light.glsl"

uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);

#ifdef VERTEX
out vec2 uv;
out vec2 tile;
out vec3 sky;
out vec3 sun;
out vec4 fog;

void main()
{
    vec3 place = bend((uWorld * vec4(vertexPosition, 1.0)).xyz);
    vec3 normal = mat3(uWorld) * vertexNormal;
    vec3 paint = vertexColor.rgb * vertexColor.rgb;
    sky = paint * ambient(normal);
    sun = paint * _SunColor * max(0.0, dot(normal, _SunDirection));
    uv = vertexTexCoord * _MainTex_ST.xy + _MainTex_ST.zw;
    tile = vertexTexCoord2;
    fog = fogAt(place);
    gl_Position = toClip(place);
}
#else
in vec2 uv;
in vec2 tile;
in vec3 sky;
in vec3 sun;
in vec4 fog;
out vec4 color;

void main()
{
    vec3 paint = texture(_MainTex, uv, -0.7).rgb;
    vec2 open = groundLight(tile);
    vec3 shown = paint * paint * (sky * open.g + sun * open.r);
    color = vec4(tone(mix(shown, fog.rgb, fog.a)), 1.0);
}
#endif
