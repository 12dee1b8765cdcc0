using System.Numerics;

namespace Stage;

/// <summary>A contact found by a sweep. The normal points away from the collider that was hit.</summary>
internal readonly record struct Contact(float Fraction, Vector3 Point, Vector3 Normal);
