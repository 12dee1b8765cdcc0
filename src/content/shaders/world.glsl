// Shared world effects: the bend ahead of the camera, fog and tone mapping. Colours are squared for lighting and square-rooted at the end
// (gamma 2).
#include "vertex.glsl"

uniform vec3 uFogColor;
uniform vec2 uFogRange;
uniform vec3 _FogHighColor = vec3(0.42, 0.76, 0.95);
uniform float _FogMax = 0.8;

uniform vec3 _SunDirection = vec3(0.408, 0.826, -0.389);
uniform vec3 _SunColor = vec3(1.62, 1.36, 0.98);
uniform vec3 _SkyColor = vec3(0.46, 0.54, 0.84);
uniform vec3 _GroundColor = vec3(0.66, 0.48, 0.46);

uniform vec4 _QOffset;
uniform float _QOffsetStart;
uniform float _QOffsetPower = 1.0;

vec3 bend(vec3 place)
{
    float way = max(0.0, place.z - uCameraPosition.z - _QOffsetStart) / _QOffsetPower;
    return place + _QOffset.xyz * way * way;
}

// Projects relative to the camera. Kilometres from the origin, a direct projection rounds each vertex's depth so coarsely that signs
// z-fight with their boards.
vec4 toClip(vec3 place)
{
    return uViewProjection * vec4(place - uCameraPosition, 0.0) + uViewProjection * vec4(uCameraPosition, 1.0);
}

// Linear fog colour (rgb) and density (a) at a bent position.
vec4 fogAt(vec3 place)
{
    float depth = place.z - uCameraPosition.z;
    float share = clamp((depth - uFogRange.x) / max(0.001, uFogRange.y - uFogRange.x), 0.0, 1.0);
    float height = clamp(2.2 * (place.y - uCameraPosition.y) / max(8.0, depth), 0.0, 1.0);
    vec3 color = mix(uFogColor, _FogHighColor, height);
    return vec4(color * color, share * (2.0 - share) * _FogMax);
}

// Hemispheric ambient light.
vec3 ambient(vec3 normal)
{
    return mix(_GroundColor, _SkyColor, normal.y * 0.5 + 0.5);
}

vec3 tone(vec3 light)
{
    return 1.09 * sqrt(light * (1.0 + 0.12 * light) / (1.0 + 0.42 * light));
}
