// Final post-processing pass of the 3D scene: anti-aliasing, colour grading and vignette. The second pass reduces a scene that is twice as
// wide and high as the screen. The third, for low quality, scales the scene up instead of anti-aliasing it: a branch on a uniform would save
// nothing, because software renderers execute both sides. For the same reason, outlines have a variant (OUTLINE), which replaces the image
// only around the figures.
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

// Searches along an edge for its end. Returns the distance in pixels, and the difference between the brightness there and that of the edge.
vec2 findStep(ivec2 pixel, ivec2 along, ivec2 across, float middle, float contrast)
{
    // With a constant limit, the loop would be unrolled and take twice as long under software rendering.
    int reach = textureSize(_MainTex, 0).y / 80;
    float side = 0.0;
    int distance = 1;
    for (; distance < reach; distance++)
    {
        ivec2 at = pixel + distance * along;
        side = 0.5 * (brightness(at) + brightness(at + across)) - middle;
        if (abs(side) >= contrast)
            break;
    }
    return vec2(float(distance), side);
}

// FXAA: blends a pixel at an edge with its neighbour across the edge. The weight is highest at the ends of the edge.
vec3 smoothed(ivec2 pixel)
{
    vec3 own = texelFetch(_MainTex, pixel, 0).rgb;
    float here = dot(own, grey);
    float s = brightness(pixel + ivec2(0, -1));
    float n = brightness(pixel + ivec2(0, 1));
    float w = brightness(pixel + ivec2(-1, 0));
    float e = brightness(pixel + ivec2(1, 0));
    float low = min(here, min(min(s, n), min(w, e)));
    float high = max(here, max(max(s, n), max(w, e)));
    if (high - low < max(0.035, 0.10 * high))
        return own;

    float sw = brightness(pixel + ivec2(-1, -1));
    float se = brightness(pixel + ivec2(1, -1));
    float nw = brightness(pixel + ivec2(-1, 1));
    float ne = brightness(pixel + ivec2(1, 1));
    float vertical = 2.0 * abs(n + s - 2.0 * here) + abs(nw + sw - 2.0 * w) + abs(ne + se - 2.0 * e);
    float horizontal = 2.0 * abs(e + w - 2.0 * here) + abs(nw + ne - 2.0 * n) + abs(sw + se - 2.0 * s);
    bool isLevel = vertical >= horizontal;
    float before = isLevel ? s : w;
    float after = isLevel ? n : e;
    bool isAfter = abs(after - here) >= abs(before - here);
    float other = isAfter ? after : before;
    ivec2 along = isLevel ? ivec2(1, 0) : ivec2(0, 1);
    ivec2 across = (isAfter ? 1 : -1) * along.yx;

    float middle = 0.5 * (here + other);
    float contrast = 0.25 * abs(other - here);
    vec2 back = findStep(pixel, -along, across, middle, contrast);
    vec2 ahead = findStep(pixel, along, across, middle, contrast);
    vec2 nearest = back.x < ahead.x ? back : ahead;
    // Only pixels on one side of the edge are blended, depending on the direction in which the edge continues.
    float share = nearest.y * (here - middle) < 0.0 ? 0.5 - (nearest.x - 0.5) / (back.x + ahead.x - 1.0) : 0.0;
    // Sub-pixel anti-aliasing, for diagonal edges and single pixels.
    float around = (2.0 * (n + s + e + w) + nw + ne + sw + se) / 12.0;
    float lone = smoothstep(0.0, 1.0, abs(around - here) / (high - low));
    return mix(own, texelFetch(_MainTex, pixel + across, 0).rgb, max(share, 0.5 * lone * lone));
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
    vec3 shown = smoothed(ivec2(gl_FragCoord.xy));
#elif PASS == 1
    ivec2 corner = 2 * ivec2(gl_FragCoord.xy);
    vec3 shown = 0.25 * (smoothed(corner) + smoothed(corner + ivec2(1, 0)) + smoothed(corner + ivec2(0, 1)) + smoothed(corner + 1));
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
