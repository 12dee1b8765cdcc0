namespace Talvo.Art.Figures;

/// <summary>A joint as it stands while the figure's mesh is made, in the figure's own space.</summary>
public sealed record Joint(string Name, int Parent, Vector3 Position, Quaternion Rotation);
