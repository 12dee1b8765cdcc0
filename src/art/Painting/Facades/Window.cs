namespace Talvo.Art.Painting.Facades;

/// <summary>
/// A window of a painted facade. The opening is <paramref name="Width"/> by <paramref name="Height"/> pixels, at 64 pixels per metre.
/// </summary>
public sealed record Window(OpeningKind Kind, float CenterX, float Top, float Width, float Height)
{
    public bool HasShutters { get; init; }
    public bool HasFlowers { get; init; }
    public bool IsLit { get; init; }

    public float Left => CenterX - Width / 2;
    public float Bottom => Top + Height;

    /// <summary>Width of the stone frame around the opening.</summary>
    public float Frame => Width * 0.14f;
}
