using Talvo.Art;
using Talvo.Content.Gear.Effects;

namespace Talvo.Content.Bosses;

/// <summary>
/// The particle emitters of the boss fight. All are simulated in local space, because the fight moves at the runner's speed.
/// </summary>
internal static class BossEmitters
{
    private static readonly Color Soot = Color.Hex("4A3A66");

    /// <summary>A rocket's flame, downwards.</summary>
    public static readonly Emitter Jet = new(ParticleSprite.Fire, EffectColors.Fire)
    {
        Rate = 45,
        Speed = 4,
        Lifetime = 0.26f,
        Size = 0.62f,
        Sizes = [0.8f, 1, 0.25f],
        Shape = ParticleShape.Cone,
        ShapeSize = new(0.04f),
        Angle = 5,
        Rotation = new(90, 0, 0),
        IsLocal = true,
    };

    /// <summary>Rising smoke.</summary>
    public static readonly Emitter Smoke = Jet with
    {
        Sprite = ParticleSprite.Dust,
        Colors = [Soot.Fade(0.9f), Soot.Fade(0.6f), Soot.Fade(0)],
        Rate = 12,
        Speed = 2.2f,
        Lifetime = 0.8f,
        Size = 0.7f,
        Sizes = [0.5f, 1.7f],
        Angle = 18,
        Rotation = new(-90, 0, 0),
    };

    public static readonly Emitter Flames = Smoke with
    {
        Sprite = ParticleSprite.Flame,
        Colors = [Color.White, Color.White, Color.White.Fade(0.4f)],
        Rate = 16,
        Lifetime = 0.4f,
        Sizes = [0.7f, 1.1f, 0.3f],
        ShapeSize = new(0.25f),
    };

    public static readonly Emitter Feathers = new(ParticleSprite.Puff, Color.White, Color.Hex("A9C4F4"), Color.Hex("A9C4F4").Fade(0))
    {
        Count = 22,
        Speed = 1.9f,
        Lifetime = 0.9f,
        Size = 0.13f,
        Sizes = [1, 1],
        Stretch = 0.1f,
        Acceleration = new(0, -2.5f, 0),
        IsLocal = true,
    };

    /// <summary>Stars that fly off a hit.</summary>
    public static readonly Emitter Stars = new(ParticleSprite.Star, EffectColors.Gold, EffectColors.Gold, EffectColors.Gold.Fade(0))
    {
        Count = 9,
        Speed = 4.5f,
        Lifetime = 0.6f,
        Size = 0.4f,
        IsLocal = true,
    };

    /// <summary>A fireball of about this diameter, with a shock wave.</summary>
    public static Emitter[] Explosion(float size) =>
        [
            new(ParticleSprite.Fire, EffectColors.Fire[1..])
            {
                Count = 18,
                Speed = size * 0.9f,
                Lifetime = 0.5f,
                Size = size * 0.42f,
                Sizes = [0.6f, 1.2f, 1.3f],
                ShapeSize = new(size * 0.1f),
                IsLocal = true,
            },
            Emitter.Single(ParticleSprite.Glow, EffectColors.Fire[0], EffectColors.Fire[1], EffectColors.Fire[2].Fade(0)) with
            {
                Size = size * 1.8f,
                Sizes = [0.7f, 1.2f],
                // Moves towards the camera, so that it is drawn over the fire.
                Acceleration = new(0, 0, -30),
            },
            Smoke with
            {
                Colors = [Soot.Fade(0), Soot.Fade(0.8f), Soot.Fade(0.5f), Soot.Fade(0)],
                Rate = 0,
                Count = 8,
                Speed = size * 0.9f,
                Size = size * 0.3f,
                Lifetime = 0.7f,
                Shape = ParticleShape.Sphere,
                ShapeSize = new(size * 0.3f),
            },
            Pulse(Color.White, size * 2.2f) with
            {
                Sprite = ParticleSprite.Twinkle,
                Sizes = [0.5f, 1, 0.3f],
            },
            Pulse(EffectColors.Gold, size * 1.6f),
            Emitter.ShockWave(size * 3),
            Stars with
            {
                Speed = size * 1.8f,
            },
        ];

    /// <summary>One ring that expands to a diameter.</summary>
    public static Emitter Pulse(Color color, float size) =>
        Emitter.Single(ParticleSprite.Ring, Color.White, color, color.Fade(0)) with
        {
            Lifetime = 0.3f,
            Size = size,
            Sizes = [0.2f, 1],
        };

    /// <summary>Rings that keep contracting from a diameter into a weapon that charges.</summary>
    public static Emitter Charging(Color color, float size, float rate) =>
        Pulse(color, size) with
        {
            Colors = [color.Fade(0), color, Color.White],
            Rate = rate,
            Lifetime = 0.5f,
            Sizes = [1, 0.1f],
        };

    /// <summary>The tail of a projectile that flies along +z.</summary>
    public static Emitter Trail(params Color[] colors) => Jet with { Colors = colors, Speed = 7, Rate = 70, Rotation = new(0, 180, 0) };
}
