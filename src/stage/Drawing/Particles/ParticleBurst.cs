namespace Stage;

/// <summary>So many particles at once, so long after the start of each round.</summary>
public readonly record struct ParticleBurst(float At, int Count);
