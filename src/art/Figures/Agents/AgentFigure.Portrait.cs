namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private const float BustYaw = 16;
    private const int BustPixels = 512;

    /// <summary>Below this height the bust is cut to a half ellipse.</summary>
    private const float BustShoulders = 1.44f;
    private static readonly Vector2 BustRadii = new(0.275f, 0.185f);

    /// <summary>Renders head and shoulders large enough for the result screens.</summary>
    public static byte[] PaintPortrait(AgentLook look) =>
        ArtCache.Get("AgentPortrait", look.ToString(), () => Portrait.Paint(Make(look, AgentModel.Menu), BustYaw, 0, IsInBust, BustPixels));

    /// <summary>The cut follows the line of sight, so that it opens no holes in the mesh.</summary>
    private static bool IsInBust(Vector3 point)
    {
        var seen = Vector3.Transform(point, Matrix4x4.CreateRotationY(float.DegreesToRadians(-BustYaw)));
        return point.Y > BustShoulders || (new Vector2(seen.X, point.Y - BustShoulders) / BustRadii).Length() < 1;
    }
}
