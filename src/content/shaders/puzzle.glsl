// The collected area of a puzzle image; each piece has its own mask.
uniform sampler2D _MaskTex1;
uniform sampler2D _MaskTex2;
uniform sampler2D _MaskTex3;
uniform sampler2D _MaskTex4;
uniform sampler2D _MaskTex5;
uniform sampler2D _MaskTex6;
uniform sampler2D _MaskTex7;
uniform sampler2D _MaskTex8;
uniform sampler2D _MaskTex9;
uniform float _PIECE1_COLLECTED;
uniform float _PIECE2_COLLECTED;
uniform float _PIECE3_COLLECTED;
uniform float _PIECE4_COLLECTED;
uniform float _PIECE5_COLLECTED;
uniform float _PIECE6_COLLECTED;
uniform float _PIECE7_COLLECTED;
uniform float _PIECE8_COLLECTED;
uniform float _PIECE9_COLLECTED;

#ifdef FRAGMENT
float found(vec2 at)
{
    float share = 0.0;
    share += _PIECE1_COLLECTED * texture(_MaskTex1, at).a;
    share += _PIECE2_COLLECTED * texture(_MaskTex2, at).a;
    share += _PIECE3_COLLECTED * texture(_MaskTex3, at).a;
    share += _PIECE4_COLLECTED * texture(_MaskTex4, at).a;
    share += _PIECE5_COLLECTED * texture(_MaskTex5, at).a;
    share += _PIECE6_COLLECTED * texture(_MaskTex6, at).a;
    share += _PIECE7_COLLECTED * texture(_MaskTex7, at).a;
    share += _PIECE8_COLLECTED * texture(_MaskTex8, at).a;
    share += _PIECE9_COLLECTED * texture(_MaskTex9, at).a;
    return min(1.0, share);
}
#endif
