using System.Numerics;

namespace Stage;

/// <summary>What a query met first. On a miss there is no collider.</summary>
public readonly record struct CastHit(Collider? Collider, Vector3 Point, Vector3 Normal, float Distance);
