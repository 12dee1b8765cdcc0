namespace Talvo.Art.Gear;

/// <summary>What tells one car from another.</summary>
public sealed record CarLook(Color Paint, Color Trim, Color Leather)
{
    /// <summary>Metres more than the shortest car, all of them between the axles and behind the seat.</summary>
    public float Stretch { get; init; }
    public bool HasWing { get; init; }
    public bool HasSpareWheel { get; init; }
}
