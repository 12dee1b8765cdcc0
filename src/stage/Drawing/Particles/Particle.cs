using System.Numerics;

namespace Stage;

/// <summary>One spark: where it is, where it flies to, and how old it is.</summary>
internal record struct Particle(Vector3 Position, Vector3 Velocity, Vector3 Size, float Age, float Lifetime);
