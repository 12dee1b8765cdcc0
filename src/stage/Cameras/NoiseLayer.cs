using System.Numerics;

namespace Stage;

/// <summary>Noise that takes a new direction so many times a second and goes as far as its amplitude on each axis.</summary>
public readonly record struct NoiseLayer(float Frequency, Vector3 Amplitude);
