// Blob shadows in the mood's shadow colour. The character variant follows the runner.
#include "world.glsl"
#include "instancing.glsl"

uniform vec4 _ShadowColor = vec4(0.227, 0.094, 0.314, 1.0);
#ifdef OBJECT
// The ground plane below the object: height in y, slopes in x and z.
uniform vec4 _Ground = vec4(0.0);
#endif
#ifdef CHARACTER
uniform sampler2D _CharacterShadowTex;
uniform vec4 _CharacterPos;
#define SHADOW_TEXTURE _CharacterShadowTex
#else
uniform sampler2D _MainTex;
#define SHADOW_TEXTURE _MainTex
#endif

#ifdef VERTEX
out vec2 uv;
out float strength;

void main()
{
    mat4 world = instanceWorld();
    vec3 place = (world * vec4(vertexPosition, 1.0)).xyz;
    strength = vertexColor.a * _ShadowColor.a;
#ifdef CHARACTER
    place.xz += _CharacterPos.xz - world[3].xz;
    strength *= clamp(1.0 - 0.4 * (_CharacterPos.y - place.y), 0.4, 1.0);
#endif
#ifdef OBJECT
    strength /= 1.0 + 0.8 * max(0.0, world[3].y - _Ground.y);
    place.y = _Ground.y + dot(_Ground.xz, place.xz - world[3].xz) + vertexPosition.y;
#endif
    place = bend(place);
    strength *= 1.0 - fogAt(place).a;
    uv = vertexTexCoord;
    gl_Position = toClip(place);
    // Planks, ramps and speed strips lie up to 6 cm above the ground plane. This offset lets the shadow win the depth test against them; its
    // effect in metres of height is the same at every distance.
    gl_Position.z -= 0.004;
}
#else
in vec2 uv;
in float strength;
out vec4 color;

void main()
{
    color = vec4(_ShadowColor.rgb, texture(SHADOW_TEXTURE, uv).a * strength);
}
#endif
