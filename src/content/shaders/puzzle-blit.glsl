// Pass 0 copies an image with its alpha cleared. Pass 1 adds the mask of one puzzle edge (_MainTex) to the alpha of _BaseTex.
#include "blit.glsl"

uniform sampler2D _BaseTex;

// Columns, rows, and the mask's position in cells.
uniform vec4 _UVTransform;
uniform vec4 _RotationMatrix;

#ifndef VERTEX
void main()
{
#if PASS == 0
    color = vec4(texture(_MainTex, uv).rgb, 0.0);
#else
    vec2 local = (uv * _UVTransform.xy - _UVTransform.zw - 0.5) * mat2(_RotationMatrix);
    color = texture(_BaseTex, uv);
    if (all(lessThan(abs(local), vec2(0.5))))
        color.a = max(color.a, texture(_MainTex, local + 0.5).a);
#endif
}
#endif
