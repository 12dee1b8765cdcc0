// A laser prints the model from the bottom up: opaque below the scan line, a glowing grid above it.
#include "world.glsl"

uniform float _ScrollProgress = 0.53;
uniform vec4 _Color = vec4(0.21, 0.88, 0.95, 1.0);

#ifdef VERTEX
out vec3 own;
out vec3 normal;
out vec3 paint;

void main()
{
    own = vertexPosition;
    normal = mat3(uWorld) * vertexNormal;
    paint = vertexColor.rgb * vertexColor.rgb;
    gl_Position = uViewProjection * uWorld * vec4(vertexPosition, 1.0);
}
#else
in vec3 own;
in vec3 normal;
in vec3 paint;
out vec4 color;

const float cell = 0.04;

void main()
{
    float above = own.y - _ScrollProgress;
    vec3 n = normalize(normal);
    float wrap = clamp(0.72 * dot(n, _SunDirection) + 0.28, 0.0, 1.0);
    vec3 shown = tone(paint * (ambient(n) + _SunColor * wrap * wrap));
    if (above > 0.0)
    {
        vec3 lines = abs(fract(own / cell) - 0.5);
        if (max(lines.x, max(lines.y, lines.z)) < 0.44)
            discard;
        shown = 0.6 * _Color.rgb;
    }
    color = vec4(mix(_Color.rgb, shown, smoothstep(0.0, 0.02, abs(above))), 1.0);
}
#endif
