namespace Talvo.Art.Painting.Facades;

/// <summary>One window of a painted facade. Its opening is <paramref name="Width"/> by <paramref name="Height"/> pixels; 64 are a metre.</summary>
public sealed record Window(OpeningKind Kind, float Middle, float Top, float Width, float Height)
{
    public bool HasShutters { get; init; }
    public bool HasFlowers { get; init; }
    public bool IsLit { get; init; }

    public float Left => Middle - Width / 2;
    public float Foot => Top + Height;

    /// <summary>The width of the stone frame round the opening.</summary>
    public float Frame => Width * 0.14f;
}
