/*
 * Carries one particle's state, in the emitter's space or the world's.
 */
using System.Numerics;

namespace Stage;

internal record struct Particle(Vector3 Position, Vector3 Velocity, Vector3 Size, float Age, float Lifetime);
