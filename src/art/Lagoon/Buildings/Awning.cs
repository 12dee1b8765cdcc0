/*
 * Builds the awning from a sloping cloth, a flap that hangs from its front edge and two triangles
 * that close the sides. The corner points are worked out once and shared, so the pieces meet along
 * common edges. The underside and the back of the flap are tinted darker than the faces that look
 * outwards.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>A striped awning. It is attached to a wall at x = 0, with its top edge at y = 0 and its centre at z = 0.</summary>
public static class Awning
{
    private const float Depth = 1.15f;
    private const float Drop = 0.55f;
    private const float Flap = 0.30f;

    public static MeshBuilder Build(int kind, float width)
    {
        var awning = new MeshBuilder();
        var cloth = LagoonAtlas.Awning(kind);
        // The middle of the first stripe. The side triangles use this one point for all three
        // corners, so they get a single plain colour.
        var stripe = cloth.At(0.5f / LagoonAtlas.AwningStripes, 0.5f);
        var half = width / 2;
        var (near, far) = (new Vector3(Depth, -Drop, -half), new Vector3(Depth, -Drop, half));
        var (nearWall, farWall) = (new Vector3(0, 0, -half), new Vector3(0, 0, half));
        var flap = new Vector3(0, -Flap, 0);
        var below = new Vector3(0, -0.01f, 0);
        awning.AddPanel(near, far, farWall, nearWall, Color.White, cloth, columns: 2);
        awning.AddPanel(near + flap, far + flap, far, near, Color.White.Times(0.95f), cloth.Part(0, 0, 1, 0.08f), columns: 2);
        // The same flap with its corners in reverse order, so that it also faces the wall.
        awning.AddPanel(far + flap, near + flap, near, far, Color.White.Times(0.7f), cloth.Part(0, 0, 1, 0.08f), columns: 2);
        // Lowered by 0.01 so that it doesn't coincide with the upper cloth.
        awning.AddPanel(far + below, near + below, nearWall + below, farWall + below, Color.White.Times(0.62f), cloth, columns: 2);
        AddSide(awning, near, nearWall, -Vector3.UnitZ, stripe);
        AddSide(awning, far, farWall, Vector3.UnitZ, stripe);
        return awning;
    }

    private static void AddSide(MeshBuilder awning, Vector3 front, Vector3 wall, Vector3 outwards, Vector2 uv)
    {
        var color = Color.White.Times(0.9f);
        awning.AddTriangle(
            awning.AddVertex(front, outwards, color, uv),
            awning.AddVertex(wall with { Y = front.Y }, outwards, color, uv),
            awning.AddVertex(wall, outwards, color, uv)
        );
    }
}
