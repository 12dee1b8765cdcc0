namespace Talvo.Art.Figures;

/// <summary>A joint in the bind pose, in figure space.</summary>
public sealed record Joint(string Name, int Parent, Vector3 Position, Quaternion Rotation);
