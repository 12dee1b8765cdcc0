// The briefing's globe: lit from the upper left, with a bright atmosphere at its rim. Its camera looks along +z.
#include "vertex.glsl"

uniform sampler2D _MainTex;

#ifdef VERTEX
out vec2 uv;
out vec3 normal;

void main()
{
    uv = vertexTexCoord;
    normal = mat3(uWorld) * vertexNormal;
    gl_Position = uViewProjection * uWorld * vec4(vertexPosition, 1.0);
}
#else
in vec2 uv;
in vec3 normal;
out vec4 color;

const vec3 towardsLight = vec3(-0.5, 0.55, -0.67);
const vec3 nightTint = vec3(0.22, 0.27, 0.62);
const vec3 atmosphere = vec3(0.5, 0.92, 1.0);

void main()
{
    vec3 n = normalize(normal);
    float light = dot(n, towardsLight);
    vec3 surface = texture(_MainTex, uv).rgb * mix(nightTint, vec3(1.04), smoothstep(-0.35, 0.75, light));
    surface += 0.16 * pow(max(light, 0.0), 14.0);
    color = vec4(mix(surface, atmosphere, 0.85 * pow(1.0 - abs(n.z), 2.6)), 1.0);
}
#endif
