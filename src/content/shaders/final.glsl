// Final post-processing pass of the 3D scene: anti-aliasing, colour grading and vignette. The second pass, for low quality, scales the scene
// up instead of anti-aliasing it: a branch on a uniform would save nothing, because software renderers execute both sides. For the same
// reason, outlines have a variant (OUTLINE), which replaces the image only around the figures.
#include "vertex.glsl"

uniform sampler2D _MainTex;
uniform float _CC_Brightness;
uniform float _CC_Contrast = 1.0;
uniform float _CC_Saturation = 1.0;
uniform float _Vignette = 0.34;

#ifdef VERTEX
out vec2 uv;
#ifdef OUTLINE
// Lower left corner and size of the part of the screen to draw, from 0 to 1.
uniform vec4 _Area;
#endif

void main()
{
    uv = vertexTexCoord;
#ifdef OUTLINE
    uv = _Area.xy + _Area.zw * uv;
#endif
    gl_Position = vec4(2.0 * uv - 1.0, 0.0, 1.0);
}
#else
in vec2 uv;
out vec4 color;

const vec3 grey = vec3(0.299, 0.587, 0.114);

float brightness(ivec2 pixel)
{
    return dot(texelFetch(_MainTex, pixel, 0).rgb, grey);
}

// FXAA: the four diagonal neighbours give the edge direction, and two samples along it replace the pixel.
vec3 smoothed()
{
    ivec2 pixel = ivec2(gl_FragCoord.xy);
    vec3 own = texelFetch(_MainTex, pixel, 0).rgb;
    float here = dot(own, grey);
    float sw = brightness(pixel + ivec2(-1, -1));
    float se = brightness(pixel + ivec2(1, -1));
    float nw = brightness(pixel + ivec2(-1, 1));
    float ne = brightness(pixel + ivec2(1, 1));
    float low = min(here, min(min(sw, se), min(nw, ne)));
    float high = max(here, max(max(sw, se), max(nw, ne)));
    if (high - low < max(0.035, 0.10 * high))
        return own;
    vec2 edge = vec2(nw + ne - sw - se, sw + nw - se - ne);
    float soft = max(0.03125 * (sw + se + nw + ne), 0.0078);
    edge = clamp(edge / (min(abs(edge.x), abs(edge.y)) + soft), -8.0, 8.0) / (6.0 * vec2(textureSize(_MainTex, 0)));
    return 0.5 * (texture(_MainTex, uv - edge).rgb + texture(_MainTex, uv + edge).rgb);
}

#ifdef OUTLINE
const vec3 outlineColor = vec3(0.86, 0.98, 1.0);

// Opacity of the glow around figures. Their alpha is zero, or slightly more below shadows and thin dust.
float outline()
{
    const int samples = 12;
    vec2 size = vec2(textureSize(_MainTex, 0));
    float outside = 0.0;
    for (int i = 0; i < samples; i++)
    {
        // Far from a silhouette, the outer half of the disc is enough.
        if (i == samples / 2 && (outside == 0.0 || outside == float(i)))
            return 0.0;
        float angle = 2.3999632 * float(i);
        float radius = 0.0055 * size.y * sqrt(1.0 - (float(i) + 0.5) / float(samples));
        vec2 pixel = clamp(uv * size + radius * vec2(cos(angle), sin(angle)), vec2(0.0), size - 1.0);
        outside += clamp(2.5 * texelFetch(_MainTex, ivec2(pixel), 0).a - 1.5, 0.0, 1.0);
    }
    outside /= float(samples);
    // Strongest at the silhouette. It fades faster on the figure than around it, so that slim parts keep their colours.
    return smoothstep(0.2, 0.5, outside) * (1.0 - smoothstep(0.55, 1.0, outside));
}
#endif

void main()
{
#if PASS == 0
    vec3 shown = smoothed();
#else
    vec3 shown = texture(_MainTex, uv).rgb;
#endif
#ifdef OUTLINE
    shown = mix(shown, outlineColor, outline());
#endif
    shown = mix(vec3(dot(shown, grey)), shown, _CC_Saturation);
    shown = (shown - 0.5) * _CC_Contrast + 0.5 + _CC_Brightness;
    vec2 off = uv - vec2(0.5, 0.46);
    color = vec4(shown * (1.0 - _Vignette * dot(off, off)), 1.0);
}
#endif
