/*
 * Holds the particle settings that GadgetTemplates and FreezeBullet pass to the effect factory.
 * Positions are relative to the object the effect is attached to, so those based on a muzzle,
 * mouth or tip need the matching model as parent. Blaze copies Flames, so a change to the colours,
 * stretch or cone angle of Flames also reaches Blaze. Static fields are initialised in the order
 * they are written, so Flames must stay above Blaze. Suction has a negative speed: in 0.26 s its
 * particles travel about 1.09 back, which covers the 1.05 they start ahead of the mouth.
 */
using Talvo.Art;
using Talvo.Art.Gear;
using Talvo.Content.Gear.Effects;
using static Talvo.Content.Gear.Effects.EffectColors;

namespace Talvo.Content.Gear.Gadgets;

/// <summary>The particle emitters of the gadgets.</summary>
internal static class GadgetEmitters
{
    /// <summary>
    /// Faint mist at the muzzle while the gun is shown. About 14 * 0.4 = 5.6 puffs live at a time,
    /// each growing from 0.6 * 0.16 = 0.096 to 1.8 * 0.16 = 0.288 as it fades. It is not local, so
    /// the puffs stay behind as the runner moves on.
    /// </summary>
    public static readonly Emitter Vapour = new(ParticleSprite.Puff, Ice.Fade(0.5f), Frost.Fade(0))
    {
        Rate = 14,
        Speed = 0.2f,
        Size = 0.16f,
        Sizes = [0.6f, 1.8f],
        Position = FreezeGun.Muzzle,
    };

    /// <summary>The muzzle flash.</summary>
    public static readonly Emitter[] Shot =
    [
        new(ParticleSprite.Puff, Ice, Frost.Fade(0))
        {
            // Count without Rate gives a single burst for each shot. The puffs keep the default
            // cone angle of 25.
            Count = 7,
            Speed = 3.5f,
            Size = 0.22f,
            Sizes = [0.5f, 1.6f],
            Lifetime = 0.3f,
            Shape = ParticleShape.Cone,
            ShapeSize = new(0.03f),
            IsLocal = true,
        },
        new(ParticleSprite.Twinkle, Color.White, Ice.Fade(0))
        {
            Count = 1,
            Speed = 0,
            Size = 0.7f,
            Lifetime = 0.12f,
            IsLocal = true,
        },
    ];

    /// <summary>
    /// Played by the bullet's hit event. Both emitters burst once and leave their particles in
    /// world space, independent of the shard.
    /// </summary>
    public static readonly Emitter[] FrozenHit =
    [
        new(ParticleSprite.Puff, Ice, Frost.Fade(0))
        {
            // The puffs grow from 0.5 * 0.6 = 0.3 to 1.4 * 0.6 = 0.84 and hide the moment of
            // impact, while the twinkles fly out faster and are pulled down.
            Count = 14,
            Speed = 3,
            Lifetime = 0.5f,
            Size = 0.6f,
            Sizes = [0.5f, 1.4f],
        },
        new(ParticleSprite.Twinkle, Color.White, Frost)
        {
            Count = 12,
            Speed = 5,
            Lifetime = 0.45f,
            Size = 0.3f,
            Acceleration = new(0, -9, 0),
        },
    ];

    /// <summary>The trail of a shard.</summary>
    public static readonly Emitter Trail = new(ParticleSprite.Puff, Ice, Frost.Fade(0))
    {
        Rate = 130,
        Speed = 0.3f,
        Lifetime = 0.3f,
        Size = 0.32f,
    };

    /// <summary>Starts ahead of the vacuum and ends in its nozzle.</summary>
    public static readonly Emitter Suction = new(ParticleSprite.Puff, Air.Fade(0), Air.Fade(0.9f))
    {
        Rate = 46,
        Speed = -4.2f,
        Lifetime = 0.26f,
        Size = 0.13f,
        Sizes = [1, 0.5f],
        Stretch = 0.08f,
        Shape = ParticleShape.Cone,
        ShapeSize = new(0.55f),
        Angle = 26,
        Position = CoinVacuum.Mouth + new Vector3(0, 0, 1.05f),
        IsLocal = true,
    };

    /// <summary>Thin sparks that fly past the canopy, so that the road ahead stays visible.</summary>
    public static readonly Emitter Flames = new(ParticleSprite.Puff, Fire[0], Fire[1], Fire[2], Fire[2].Fade(0))
    {
        Rate = 60,
        Speed = 5,
        Lifetime = 0.3f,
        Size = 0.06f,
        Sizes = [1, 0.4f],
        Stretch = 0.05f,
        Shape = ParticleShape.Cone,
        ShapeSize = new(0.05f),
        Angle = 50,
        Position = FlameUmbrella.Tip,
        IsLocal = true,
    };

    /// <summary>A flash and sparks, played when the umbrella destroys an obstacle.</summary>
    public static readonly Emitter[] Blaze =
    [
        Emitter.Single(ParticleSprite.Glow, Fire[0], Fire[1].Fade(0)) with
        {
            Lifetime = 0.16f,
            Size = 2.4f,
            Sizes = [0.6f, 1],
            Position = new(0, 1, 0.8f),
        },
        Flames with
        {
            Count = 26,
            Rate = 0,
            Speed = 7,
            Lifetime = 0.4f,
            Size = 0.09f,
            Shape = ParticleShape.Sphere,
            Acceleration = new(0, -9, 0),
            Position = new(0, 1, 0.8f),
        },
    ];

    /// <summary>
    /// Streaks of air around a flying runner. They start at rest and only the acceleration moves
    /// them: after 0.5 s they are 0.5 * 30 * 0.25 = 3.75 behind their start. The colours begin and
    /// end transparent, so streaks neither pop in nor vanish abruptly, and the single size keeps
    /// them equally thin throughout.
    /// </summary>
    public static readonly Emitter Wind = new(ParticleSprite.Puff, Color.White.Fade(0), Color.White.Fade(0.7f), Color.White.Fade(0))
    {
        Rate = 12,
        Speed = 0,
        Lifetime = 0.5f,
        Size = 0.035f,
        Sizes = [1],
        Stretch = 0.08f,
        Shape = ParticleShape.Box,
        ShapeSize = new(2.4f, 1.2f, 0.4f),
        Acceleration = new(0, 0, -30),
    };

    /// <param name="side">1 for the right nozzle, -1 for the left.</param>
    public static Emitter Rocket(int side) =>
        new(ParticleSprite.Puff, Fire)
        {
            Rate = 70,
            Speed = 5,
            Lifetime = 0.24f,
            Size = 0.3f,
            Sizes = [0.6f, 1, 0.2f],
            Shape = ParticleShape.Cone,
            ShapeSize = new(0.02f),
            Angle = 7,
            Position = new(side * 0.135f, -0.15f, -0.2f),
            Rotation = new(90, 0, 0),
            IsLocal = true,
        };
}
