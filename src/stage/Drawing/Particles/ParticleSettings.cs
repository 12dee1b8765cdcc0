using System.Numerics;

namespace Stage;

/// <summary>How particles are born, move and look.</summary>
[Authored]
public sealed class ParticleSettings
{
    /// <summary>How long they are born, in seconds.</summary>
    public float Duration { get; set; } = 1;
    public bool Loops { get; set; } = true;

    /// <summary>Born in a second.</summary>
    public float Rate { get; set; } = 10;

    /// <summary>Born at once, besides.</summary>
    public List<ParticleBurst> Bursts { get; set; } = [];

    public ParticleShape Shape { get; set; }

    /// <summary>Radius of a ball or of the foot of a cone in x; sides of a box.</summary>
    public Vector3 ShapeSize { get; set; } = Vector3.One;

    /// <summary>How far a cone opens, in degrees from its axis.</summary>
    public float ConeAngle { get; set; } = 25;

    /// <summary>A constant pull in the world, such as gravity: metres a second, each second.</summary>
    public Vector3 Pull { get; set; }

    /// <summary>Evenly spaced over a life, and mixed between; white without any.</summary>
    public Color[] Colors { get; set; } = [];

    /// <summary>Shares of the start size, evenly spaced over a life.</summary>
    public float[] Sizes { get; set; } = [];

    /// <summary>Stretches the picture along its flight: seconds of way.</summary>
    public float Stretch { get; set; }

    /// <summary>Drawn in place of a flat picture.</summary>
    public Mesh? Mesh { get; set; }

    /// <summary>They move with the object instead of staying behind in the world.</summary>
    public bool IsLocal { get; set; }
}
