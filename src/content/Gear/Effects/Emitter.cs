using Talvo.Art;

namespace Talvo.Content.Gear.Effects;

/// <summary>Describes one particle emitter of an effect. Colours and sizes are gradients over a particle's lifetime.</summary>
internal sealed record Emitter(ParticleSprite Sprite, params Color[] Colors)
{
    /// <summary>Particles emitted in the initial burst.</summary>
    public int Count { get; init; }

    /// <summary>Particles emitted per second while the effect is active.</summary>
    public float Rate { get; init; }
    public float Lifetime { get; init; } = 0.4f;
    public float Speed { get; init; } = 2;
    public float Size { get; init; } = 0.2f;
    public float[] Sizes { get; init; } = [1, 0.2f];
    public ParticleShape Shape { get; init; }
    public Vector3 ShapeSize { get; init; } = new(0.1f);
    public float Angle { get; init; } = 25;
    public Vector3 Acceleration { get; init; }
    public float Stretch { get; init; }

    /// <summary>Whether particles are simulated in local space and so move with their owner.</summary>
    public bool IsLocal { get; init; }

    /// <summary>Relative to the effect.</summary>
    public Vector3 Position { get; init; }

    /// <summary>Euler angles in degrees.</summary>
    public Vector3 Rotation { get; init; }

    /// <summary>A single particle that stays at the emitter's position.</summary>
    public static Emitter Single(ParticleSprite sprite, params Color[] colors) =>
        new(sprite, colors)
        {
            Count = 1,
            Speed = 0,
            ShapeSize = Vector3.Zero,
            IsLocal = true,
        };

    /// <summary>Dust that two emitters blow to the left and the right of the feet, so that it does not cover the legs.</summary>
    public static Emitter[] Dust(int count)
    {
        return [ToSide(-1), ToSide(1)];

        Emitter ToSide(int side) =>
            new(ParticleSprite.Dust, EffectColors.Dust.Fade(0.9f), EffectColors.Dust.Fade(0.6f), EffectColors.Dust.Fade(0))
            {
                Count = count / 2,
                Speed = 1.8f,
                Lifetime = 0.5f,
                Size = 0.36f,
                Sizes = [0.5f, 1.1f, 1.4f],
                Shape = ParticleShape.Cone,
                ShapeSize = new(0.12f),
                Angle = 35,
                Position = new(side * 0.34f, 0.14f, 0.1f),
                // The puffs rise as they grow, so that they do not intersect the ground.
                Rotation = new(-20, side * 90, 0),
            };
    }

    /// <summary>A ring that expands to the given diameter and distorts the image behind it. Visible at high quality only.</summary>
    public static Emitter ShockWave(float size) =>
        Single(ParticleSprite.ShockWave, Color.White, Color.White.Fade(0)) with
        {
            Lifetime = 0.45f,
            Size = size,
            Sizes = [0.15f, 1],
        };
}
