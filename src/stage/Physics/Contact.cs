using System.Numerics;

namespace Stage;

/// <summary>Where something meets a collider on its way. The normal points away from the collider.</summary>
internal readonly record struct Contact(float Fraction, Vector3 Point, Vector3 Normal);
