using System.Numerics;

namespace Stage;

/// <summary>A sampled track value: up to four numbers, a quaternion or an object reference.</summary>
internal readonly record struct AnimatedValue(Vector4 Numbers, StageObject? Reference = null);
