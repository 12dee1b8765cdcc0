// The vertex stage and the inputs of a shader that draws over the whole render target.
#include "vertex.glsl"

uniform sampler2D _MainTex;

#ifdef VERTEX
out vec2 uv;

void main()
{
    uv = vertexTexCoord;
    gl_Position = vec4(vertexPosition, 1.0);
}
#else
in vec2 uv;
out vec4 color;
#endif
