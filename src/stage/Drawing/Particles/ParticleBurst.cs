namespace Stage;

/// <summary>Emits a number of particles at once, at a time within each loop.</summary>
public readonly record struct ParticleBurst(float At, int Count);
