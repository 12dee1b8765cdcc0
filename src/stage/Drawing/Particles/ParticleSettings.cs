using System.Numerics;

namespace Stage;

/// <summary>Emission, motion and appearance of a particle system.</summary>
[Authored]
public sealed class ParticleSettings
{
    /// <summary>Length of one emission cycle, in seconds.</summary>
    public float Duration { get; set; } = 1;
    public bool Loops { get; set; } = true;

    /// <summary>Particles emitted per second.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>Emitted in addition to <see cref="Rate"/>.</summary>
    public List<ParticleBurst> Bursts { get; set; } = [];

    public ParticleShape Shape { get; set; }

    /// <summary>For a sphere or cone, the radius in x; for a box, its size.</summary>
    public Vector3 ShapeSize { get; set; } = Vector3.One;

    /// <summary>Half-angle of the cone, in degrees.</summary>
    public float ConeAngle { get; set; } = 25;

    /// <summary>Constant world-space acceleration, such as gravity, in metres per second squared.</summary>
    public Vector3 Acceleration { get; set; }

    /// <summary>Colour over lifetime, as evenly spaced keys. White if empty.</summary>
    public Color[] Colors { get; set; } = [];

    /// <summary>Size over lifetime, as evenly spaced multiples of the start size.</summary>
    public float[] Sizes { get; set; } = [];

    /// <summary>Stretches each billboard along its velocity, by the distance travelled in this many seconds.</summary>
    public float Stretch { get; set; }

    /// <summary>Drawn instead of a billboard when set.</summary>
    public Mesh? Mesh { get; set; }

    /// <summary>Simulates in local space, so that particles move with the object.</summary>
    public bool IsLocal { get; set; }
}
