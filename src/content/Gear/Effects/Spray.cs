using System.Numerics;

namespace Talvo.Content.Gear.Effects;

/// <summary>A handful of particles as an effect needs them. Colours and sizes go over a particle's life.</summary>
internal sealed record Spray(SparkPicture Picture, params Color[] Colors)
{
    /// <summary>Born at once.</summary>
    public int Count { get; init; }

    /// <summary>Born in a second, for as long as the effect is shown.</summary>
    public float Rate { get; init; }
    public float Life { get; init; } = 0.4f;
    public float Speed { get; init; } = 2;
    public float Size { get; init; } = 0.2f;
    public float[] Sizes { get; init; } = [1, 0.2f];
    public ParticleShape Shape { get; init; }
    public Vector3 Room { get; init; } = new(0.1f);
    public float Angle { get; init; } = 25;
    public Vector3 Pull { get; init; }
    public float Stretch { get; init; }

    /// <summary>Goes with its owner instead of staying behind on the road.</summary>
    public bool IsLocal { get; init; }

    /// <summary>From the effect's own place.</summary>
    public Vector3 Place { get; init; }

    /// <summary>Where it points, in Euler degrees.</summary>
    public Vector3 Turn { get; init; }
}
