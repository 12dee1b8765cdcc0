namespace Stage;

/// <summary>A pair of overlapping colliders and its state in the current step.</summary>
internal struct OverlapPair(Collider a, Collider b, float since)
{
    public readonly Collider A = a;
    public readonly Collider B = b;

    /// <summary>The fraction of the step at which the overlap began.</summary>
    public readonly float TimeOfImpact = since;
    public bool IsNew = true;
    public bool IsOverlapping = true;
}
