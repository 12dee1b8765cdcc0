// Distance-field glyphs and inline icons.
#include "mask.glsl"

// Each colour channel holds its own glyphs; 0.5 is on the outline. Alpha is inverted.
uniform sampler2D _MainTex;
uniform sampler2D _IconTex;
uniform vec4 _Color = vec4(1.0);

// In ems: glyph dilation, outline width and the outline's downward offset.
uniform float _Fatness = 0.0;
uniform float _EdgeWidth = 0.0;
uniform float _EdgeDrop = 0.0;
uniform vec4 _EdgeColor = vec4(0.043, 0.078, 0.188, 1.0);

#if defined(GRADIENT) || defined(TRIPLEGRADIENT)
#define HAS_GRADIENT
uniform vec4 _TopGradientColor;
uniform vec4 _CenterGradientColor;
uniform vec4 _BottomGradientColor;
#endif
#ifdef TEXTURED
uniform sampler2D _Wallpaper;

// Repeats per 100 GUI units.
uniform vec4 _WallpaperTiling;
#endif

#ifdef VERTEX
#ifdef HAS_GRADIENT
// 0 at the bottom of a glyph's quad, 1 at its top.
out float height;
#endif
out vec2 place;
out vec2 uv;
out vec4 tint;

// x: the colour channel, or 4 for an icon. y: 1 for the outline, 0 for the face.
flat out vec2 kind;

void main()
{
    vec4 world = uWorld * vec4(vertexPosition, 1.0);
    place = world.xy;
    uv = vertexTexCoord;
    tint = vertexColor * _Color;
    kind = vertexTexCoord2;
#ifdef HAS_GRADIENT
    height = gl_VertexID % 4 == 1 || gl_VertexID % 4 == 2 ? 1.0 : 0.0;
#endif
    gl_Position = uViewProjection * world;
}
#else
#ifdef HAS_GRADIENT
in float height;
#endif
in vec2 place;
in vec2 uv;
in vec4 tint;
flat in vec2 kind;
out vec4 color;

// Atlas parameters: texels per em, and the distance field's range in texels.
const float EM = 48.0;
const float REACH = 10.0;

// Extra dilation in pixels, because light text on a dark background looks thinner.
const float FULLNESS = 0.12;

// In texels, positive inside.
float distanceAt(vec2 at)
{
    vec4 channels = texture(_MainTex, at);
    float value = kind.x < 0.5 ? channels.r : kind.x < 1.5 ? channels.g : kind.x < 2.5 ? channels.b : 1.0 - channels.a;
    return (value - 0.5) * 2.0 * REACH;
}

void main()
{
    vec2 size = vec2(textureSize(_MainTex, 0));
    float pixel = 0.7071 * length(vec4(dFdx(uv) * size, dFdy(uv) * size));
    if (isOutside(place))
        discard;
    if (kind.x > 3.5)
    {
        color = texture(_IconTex, uv, -0.8) * tint;
        return;
    }

    float inside = distanceAt(uv);
    vec3 ink = tint.rgb;
#if defined(GRADIENT)
    ink *= mix(_BottomGradientColor, _TopGradientColor, height).rgb;
#elif defined(TRIPLEGRADIENT)
    ink *= mix(_CenterGradientColor, height > 0.5 ? _TopGradientColor : _BottomGradientColor, abs(2.0 * height - 1.0)).rgb;
#elif defined(TEXTURED)
    ink *= texture(_Wallpaper, place * _WallpaperTiling.xy / 100.0).rgb;
#endif
    if (kind.y > 0.5)
    {
        float hanging = distanceAt(uv + vec2(0.0, _EdgeDrop * EM / size.y));
        inside = max(inside, hanging) + _EdgeWidth * EM;
        ink = _EdgeColor.rgb;
    }
    inside += _Fatness * EM;
    color = vec4(ink, tint.a * clamp(inside / max(pixel, 0.001) + 0.5 + FULLNESS, 0.0, 1.0));
}
#endif
