// GUI sprites. Variants: horizontal fill (PROGRESS), radial fill (RING) and collected pieces only (PUZZLE).
#include "mask.glsl"

uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);
uniform vec4 _Color = vec4(1.0);
#if defined(PROGRESS) || defined(RING)
uniform float _Progress = 1.0;
#endif
#ifdef PUZZLE
#include "puzzle.glsl"
#endif

#ifdef VERTEX
out vec2 place;
out vec2 uv;
out vec2 share;
out vec4 tint;

void main()
{
    vec4 world = uWorld * vec4(vertexPosition, 1.0);
    place = world.xy;
    uv = vertexTexCoord * _MainTex_ST.xy + _MainTex_ST.zw;
    share = vertexTexCoord2;
    tint = vertexColor * _Color;
    gl_Position = uViewProjection * world;
}
#else
in vec2 place;
in vec2 uv;
in vec2 share;
in vec4 tint;
out vec4 color;

void main()
{
    if (isOutside(place))
        discard;
#ifdef PROGRESS
    if (share.x > _Progress)
        discard;
#endif
    // Negative mip bias keeps small icons sharp.
    color = texture(_MainTex, uv, -0.8) * tint;
#ifdef RING
    // Fills clockwise from the top, with an anti-aliased end.
    vec2 spoke = share - 0.5;
    float turn = fract(atan(spoke.x, spoke.y) / 6.2831853);
    float pixel = length(fwidth(share)) / (6.2831853 * length(spoke));
    color.a *= clamp((_Progress - turn) / pixel + _Progress, 0.0, 1.0);
#endif
#ifdef PUZZLE
    // A missing puzzle piece is drawn faintly in the GUI's ink colours.
    vec3 gap = mix(vec3(0.043, 0.078, 0.188), vec3(0.16, 0.255, 0.53), dot(color.rgb, vec3(0.299, 0.587, 0.114)));
    color.rgb = mix(gap, color.rgb, found(share));
#endif
}
#endif
