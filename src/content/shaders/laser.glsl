// Shows a render texture in the GUI. While _ScrollProgress changes, a laser line scans the image upwards and leaves a fading grid on it.
#include "mask.glsl"

uniform sampler2D _MainTex;

// The opacity of the view. The view sets it from the frame after it appears; until then the mesh is invisible.
uniform float _Opacity = 0.0;
uniform vec3 _LaserColor = vec3(0.36, 0.95, 1.0);

// The scan's progress, from 0 to lastProgress. The laser is invisible at both ends.
uniform float _ScrollProgress;

#ifdef VERTEX
out vec2 place;
out vec2 uv;

void main()
{
    vec4 world = uWorld * vec4(vertexPosition, 1.0);
    place = world.xy;
    uv = vertexTexCoord;
    gl_Position = uViewProjection * world;
}
#else
in vec2 place;
in vec2 uv;
out vec4 color;

const float lastProgress = 0.53;
const float trailLength = 0.2;
const float gridCells = 56.0;
const float ringRadius = 0.27;
const float ringForeshortening = 0.12;

// Returns premultiplied colour.
vec4 scanned(vec4 agent, float progress)
{
    float height = mix(0.07, 1.0, progress);
    float strength = smoothstep(0.0, 0.06, progress) * smoothstep(1.0, 0.88, progress);
    float x = (uv.x - 0.5) / ringRadius;
    float sag = ringRadius * ringForeshortening * sqrt(max(0.0, 1.0 - x * x));

    // The line on the agent follows the front of the ring.
    float below = height - 0.5 * sag - uv.y;
    vec2 cell = abs(fract(vec2(uv.x, uv.y + sag) * gridCells) - 0.5);
    float grid = smoothstep(0.36, 0.5, max(cell.x, cell.y));
    float trail = step(0.0, below) * smoothstep(trailLength, 0.0, below) * (0.16 + 0.6 * grid);
    float line = exp(-abs(below) * 110.0);
    agent.rgb = mix(agent.rgb, agent.a * (_LaserColor + 0.7 * line), strength * min(1.0, trail + line));

    // The far half of the ring passes behind the agent.
    float radius = length(vec2(x, (uv.y - height) / (ringRadius * ringForeshortening)));
    float ring = exp(-abs(radius - 1.0) * 16.0) + 0.2 * smoothstep(1.05, 0.9, radius);
    ring *= strength * (uv.y > height ? 1.0 - agent.a : 1.0);
    return mix(agent, vec4(_LaserColor + 0.4 * ring, 1.0), min(1.0, ring));
}

void main()
{
    vec4 agent = texture(_MainTex, uv);

    // The texture is premultiplied, and additive effects leave no alpha in it.
    agent.a = max(agent.a, max(agent.r, max(agent.g, agent.b)));
    float progress = _ScrollProgress / lastProgress;
    if (progress > 0.0 && progress < 1.0)
        agent = scanned(agent, progress);
    if (agent.a < 0.004 || isOutside(place))
        discard;

    // Agents that slide out of the image fade instead of being cut off.
    float edge = smoothstep(0.5, 0.38, abs(uv.x - 0.5));
    color = vec4(agent.rgb / agent.a, agent.a * edge * _Opacity);
}
#endif
