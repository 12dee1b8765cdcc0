using System.Numerics;

namespace Stage;

/// <summary>What a track gives: up to four numbers, a rotation as a quaternion, or a reference.</summary>
internal readonly record struct AnimatedValue(Vector4 Numbers, StageObject? Reference = null);
