// Distorts the frame by the red and green channels of a second texture; 0.5 means no offset.
#include "blit.glsl"

uniform sampler2D _DistorsionTex;
uniform float _DistorsionStrength = 0.1;

#ifndef VERTEX
void main()
{
    vec2 shift = texture(_DistorsionTex, uv).rg - 0.5;
    // 0.5 is not representable in 8 bits, so the nearest value must give no offset either.
    shift *= step(0.003, abs(shift));
    color = texture(_MainTex, uv + shift * _DistorsionStrength);
}
#endif
