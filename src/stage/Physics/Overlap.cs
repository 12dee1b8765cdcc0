namespace Stage;

/// <summary>Two colliders that share room, and what the step that is running found out about them.</summary>
internal struct Overlap(Collider a, Collider b, float since)
{
    public readonly Collider A = a;
    public readonly Collider B = b;

    /// <summary>The fraction of the step at which they met.</summary>
    public readonly float Since = since;
    public bool IsNew = true;
    public bool IsThere = true;
}
