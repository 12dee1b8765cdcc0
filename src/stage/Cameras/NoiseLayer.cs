using System.Numerics;

namespace Stage;

/// <summary>One octave of camera noise: frequency in hertz and amplitude per axis.</summary>
public readonly record struct NoiseLayer(float Frequency, Vector3 Amplitude);
