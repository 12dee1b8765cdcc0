namespace Stage;

/// <summary>A pair of overlapping colliders and its state in the current step.</summary>
internal struct Overlap(Collider a, Collider b, float since)
{
    public readonly Collider A = a;
    public readonly Collider B = b;

    /// <summary>The fraction of the step at which the overlap began.</summary>
    public readonly float Since = since;
    public bool IsNew = true;
    public bool IsThere = true;
}
