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

    /// <summary>A ring that expands to the given diameter and distorts the image behind it. Visible at high quality only.</summary>
    public static Emitter ShockWave(float size) =>
        Single(ParticleSprite.ShockWave, Color.White, Color.White.Fade(0)) with
        {
            Lifetime = 0.45f,
            Size = size,
            Sizes = [0.15f, 1],
        };
}
