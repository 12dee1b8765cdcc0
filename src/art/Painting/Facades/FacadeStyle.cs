namespace Talvo.Art.Painting.Facades;

/// <summary>The colours of one building.</summary>
public sealed record FacadeStyle(Color Wall, Color Trim, Color Shutter)
{
    public Color Glass { get; init; } = Color.Hex("2E6E8E");

    /// <summary>A top-lit gradient for pale stone.</summary>
    public Brush Stone => Brush.Vertical(Color.White, Trim, Trim.Darker(0.16f));
}
