namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private const float Collar = 1.395f;
    private const float BustRadius = 0.33f;
    private const int BustPixels = 512;

    /// <summary>Renders head and shoulders large enough for the result screens.</summary>
    public static byte[] PaintPortrait(AgentLook look)
    {
        return ArtCache.Get(
            "AgentPortrait",
            look.ToString(),
            () => Portrait.Paint(Make(look, isDetailed: true), 24, 4, IsInBust, BustPixels)
        );

        static bool IsInBust(Vector3 place) => place.Y > Collar || Vector3.Distance(place, new(0, 1.45f, 0)) < BustRadius;
    }
}
