/*
 * Defines the particle effects of the support pigeons as shared static emitters, plus one factory
 * method for a flame whose course depends on its target. PigeonTemplates hands them to its effect
 * factory, which turns them into looping effects under a pigeon's view. Revive is assembled from
 * other fields of this class, so the order of declaration matters.
 */
using Talvo.Art;
using Talvo.Content.Gear.Effects;
using static Talvo.Content.Gear.Effects.EffectColors;

namespace Talvo.Content.Gear.Pigeons;

/// <summary>The particle emitters of the support pigeons.</summary>
internal static class PigeonEmitters
{
    /// <summary>
    /// Has to stay above Revive: static fields are initialised in textual order, so Revive would
    /// otherwise read the default colour.
    /// </summary>
    private static readonly Color Pink = Color.Hex("FF8FC4");

    /// <summary>Rings that contract into Murtle's magnet.</summary>
    public static readonly Emitter MagneticField = new(ParticleSprite.Ring, Air.Fade(0), Color.Hex("35E0F2"), Color.White.Fade(0.6f))
    {
        Rate = 4,
        Speed = 0,
        Lifetime = 0.6f,
        Size = 1.5f,
        Sizes = [1, 0.15f],
        ShapeSize = Vector3.Zero,
        Position = new(0.15f, -0.8f, 0.1f),
        IsLocal = true,
    };

    /// <summary>A band of fire across all lanes.</summary>
    public static readonly Emitter GroundFire = new(ParticleSprite.Flame, Color.White, Color.White, Color.White.Fade(0.5f))
    {
        Rate = 70,
        Speed = 1.3f,
        Lifetime = 0.36f,
        Size = 0.9f,
        Sizes = [0.6f, 1, 0.25f],
        Shape = ParticleShape.Box,
        ShapeSize = new(3.9f, 0.6f, 0.05f),
        Position = new(0, 0.25f, 0),
        Rotation = new(-90, 0, 0),
        IsLocal = true,
    };

    /// <summary>
    /// Serves as Pipsa's trail and as the base of the second emitter in Revive. That copy keeps the
    /// sprite, colours, Lifetime, Sizes, Rotation and IsLocal set here, so changing one of these
    /// alters the revive effect too. It must also stay declared above Revive.
    /// </summary>
    public static readonly Emitter HeartTrail = new(ParticleSprite.Heart, Color.White, Color.White, Color.White.Fade(0))
    {
        Rate = 4,
        Speed = 1.3f,
        Lifetime = 0.8f,
        Size = 0.22f,
        Sizes = [0.3f, 1, 0.8f],
        Shape = ParticleShape.Cone,
        Position = new(0, -0.15f, -0.35f),
        Rotation = new(35, 180, 0),
        IsLocal = true,
    };

    /// <summary>A flash, then a fountain of hearts around the runner.</summary>
    public static readonly Emitter[] Revive =
    [
        Emitter.Single(ParticleSprite.Ring, Color.White, Pink, Pink.Fade(0)) with
        {
            Rate = 2.5f,
            Lifetime = 0.55f,
            Size = 1,
            Sizes = [0.4f, 3],
        },
        HeartTrail with
        {
            Count = 8,
            Rate = 10,
            Speed = 1.8f,
            Size = 0.42f,
            Shape = ParticleShape.Sphere,
            ShapeSize = new(0.4f),
            Acceleration = new(0, 5, 0),
            Position = default,
        },
        new(ParticleSprite.Twinkle, Color.White, Gold, Gold.Fade(0))
        {
            Count = 14,
            Rate = 16,
            Speed = 2.6f,
            Lifetime = 0.6f,
            Size = 0.4f,
            IsLocal = true,
        },
    ];

    /// <summary>Skellow's flame, from the beak to a point relative to the pigeon.</summary>
    public static Emitter FlameTo(Vector3 target)
    {
        // Used for both Speed and Lifetime, so that a particle covers just the distance to the
        // target before it expires. Skellow's target of (-1.4, -2.75, 6) is about 6.44 from the
        // beak, which gives a speed of about 16.1.
        const float lifetime = 0.4f;
        // In the same space as the target, which must not coincide with it, or the flame has no
        // direction.
        var beak = new Vector3(0, 0.2f, 0.45f);
        // PigeonTemplates finds the flame's child object by the name of ParticleSprite.Flame, so
        // the sprite must stay in step with that lookup.
        return new(ParticleSprite.Flame, Color.White)
        {
            Rate = 55,
            Speed = Vector3.Distance(beak, target) / lifetime,
            Lifetime = lifetime,
            Size = 0.75f,
            Sizes = [0.3f, 0.7f, 1],
            Shape = ParticleShape.Cone,
            ShapeSize = new(0.02f),
            Angle = 6,
            Position = beak,
            Rotation = Geometry.ToEuler(Geometry.LookRotation(target - beak)),
            IsLocal = true,
        };
    }
}
