// Vertex attributes and built-in uniforms.
#ifdef VERTEX
layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec2 vertexTexCoord;
layout(location = 2) in vec3 vertexNormal;
layout(location = 3) in vec4 vertexColor;
layout(location = 5) in vec2 vertexTexCoord2;
layout(location = 6) in vec4 vertexBones;
layout(location = 7) in vec4 vertexWeights;
#endif

uniform mat4 uWorld;
uniform mat4 uViewProjection;
uniform vec3 uCameraPosition;
uniform float uTime;
