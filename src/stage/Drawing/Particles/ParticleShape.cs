namespace Stage;

/// <summary>Where particles are born, and which way they fly.</summary>
public enum ParticleShape
{
    /// <summary>Inside a ball, away from its centre.</summary>
    Sphere,

    /// <summary>On a disc, forward and aside.</summary>
    Cone,

    /// <summary>Inside a box, forward.</summary>
    Box,
}
