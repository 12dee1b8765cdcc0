/*
 * Turns Emitter descriptions into live particle systems under a parent object. AddTo runs first
 * and builds one material per sprite, cutting each from the same atlas texture, which it borrows
 * from the Glow lane material. Add then looks the material up by the emitter's sprite and copies
 * the emitter's values onto a new child object. Add must not be called before AddTo has finished,
 * because the lookup has no fallback.
 */
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Content.Building;
using Talvo.Content.Environments;

namespace Talvo.Content.Gear.Effects;

/// <summary>Creates particle systems with shared materials.</summary>
internal sealed class ParticleFactory : IContentProvider
{
    /// <summary>
    /// Filled by AddTo and only read by Add. A sprite without an entry makes Add throw, so a new
    /// ParticleSprite also needs a line in AddTo.
    /// </summary>
    private readonly Dictionary<ParticleSprite, Material> _materials = [];

    public async Task AddTo(ContentBuilder content)
    {
        var atlas = (await content.Of<LaneObjectMaterials>()).Glow.MainTexture;
        AddMaterial(ParticleSprite.Puff, Shaders.Card, SoftSpriteAtlas.Puff);
        AddMaterial(ParticleSprite.Dust, Shaders.Cloud, SoftSpriteAtlas.Dust);
        AddMaterial(ParticleSprite.Fire, Shaders.Fire, SoftSpriteAtlas.Fire);
        AddMaterial(ParticleSprite.Glow, Shaders.Glow, SoftSpriteAtlas.Glow);
        AddMaterial(ParticleSprite.Twinkle, Shaders.Card, SoftSpriteAtlas.Twinkle);
        AddMaterial(ParticleSprite.Star, Shaders.Card, SoftSpriteAtlas.Star);
        AddMaterial(ParticleSprite.Ring, Shaders.Card, SoftSpriteAtlas.Ring);
        AddMaterial(ParticleSprite.Heart, Shaders.Card, SoftSpriteAtlas.Heart);
        AddMaterial(ParticleSprite.Flame, Shaders.Card, SoftSpriteAtlas.Flame);
        AddMaterial(ParticleSprite.ShockWave, Shaders.Card, SoftSpriteAtlas.ShockWave);

        void AddMaterial(ParticleSprite sprite, Shader shader, UvArea area)
        {
            var material = new Material(shader) { Name = $"{sprite}", MainTexture = atlas };
            // Scale in x and y, offset in z and w. An area from 0.25 to 0.5 across and 0.5 to 0.75
            // up gives (0.25, 0.25, 0.25, 0.5), so u = 0 samples at 0.25 and u = 1 at 0.5.
            material.Values.Set("_MainTex_ST", new Vector4(area.Right - area.Left, area.Top - area.Bottom, area.Left, area.Bottom));
            _materials[sprite] = material;
        }
    }

    /// <summary>Adds a particle system that plays whenever it becomes active.</summary>
    public void Add(Transform parent, Emitter emitter)
    {
        var particles = new SceneObject($"{emitter.Sprite}", parent).Add<ParticleSystem>();
        if (emitter.Sprite == ParticleSprite.ShockWave)
            particles.SceneObject.Layer = Layers.Number("Distortion");
        particles.Transform.LocalPosition = emitter.Position;
        particles.Transform.LocalEulerAngles = emitter.Rotation;
        particles.SharedMaterial = _materials[emitter.Sprite];
        particles.StartLifetime = emitter.Lifetime;
        particles.StartSpeed = emitter.Speed;
        particles.StartSize = new(emitter.Size);
        // Rate alone decides looping, while Count adds one burst at time 0. An emitter may use
        // both; with both at zero it emits nothing.
        particles.Settings = new()
        {
            Loops = emitter.Rate > 0,
            Rate = emitter.Rate,
            Bursts = emitter.Count > 0 ? [new(0, emitter.Count)] : [],
            Shape = emitter.Shape,
            ShapeSize = emitter.ShapeSize,
            ConeAngle = emitter.Angle,
            Acceleration = emitter.Acceleration,
            Colors = emitter.Colors,
            Sizes = emitter.Sizes,
            Stretch = emitter.Stretch,
            IsLocal = emitter.IsLocal,
        };
    }
}
