using System.Numerics;

namespace Stage;

/// <summary>The nearest hit of a cast. The collider is null on a miss.</summary>
public readonly record struct CastHit(Collider? Collider, Vector3 Point, Vector3 Normal, float Distance);
