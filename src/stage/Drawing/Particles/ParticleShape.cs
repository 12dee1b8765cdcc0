namespace Stage;

/// <summary>The emitter's shape, which determines start positions and directions.</summary>
public enum ParticleShape
{
    /// <summary>Emits inside a sphere, away from its centre.</summary>
    Sphere,

    /// <summary>Emits from a disc, forward and outward.</summary>
    Cone,

    /// <summary>Emits inside a box, forward.</summary>
    Box,
}
