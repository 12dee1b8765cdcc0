namespace Talvo.Art.Gear;

/// <summary>A car's colours and options.</summary>
public sealed record CarLook(Color Paint, Color Trim, Color Leather)
{
    /// <summary>Extra length in metres, added between the seat and the rear axle.</summary>
    public float Stretch { get; init; }
    public bool HasWing { get; init; }
    public bool HasSpareWheel { get; init; }
}
