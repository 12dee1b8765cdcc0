/*
 * Builds the coin mesh in a detailed and a far version. Both turn a lathed rim so that its axis
 * lies along z, then close each side with triangles from AddFan. Build adds two fans per side, the
 * dish and the star raised above it; BuildFar adds one flat fan. AddFan relies on the order in
 * which it adds its vertices.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>A thick disc with a raised star on both sides, centred on the origin and facing the runner.</summary>
public static class Coin
{
    private const float Radius = 0.28f;
    private const float HalfThickness = 0.05f;
    private const int Segments = 14;
    /// <summary>
    /// A negative lean tilts the rim normals towards the axis; a positive one, as on the star,
    /// tilts them away.
    /// </summary>
    private const float DishLean = -1.4f;

    private static readonly Color RimColor = Color.Hex("FFC02A");
    private static readonly Color DishEdgeColor = Color.Hex("FFB21E");
    private static readonly Color StarColor = Color.Hex("FFF3A8");

    public static MeshBuilder Build()
    {
        var coin = new MeshBuilder();
        var rim = new MeshBuilder();
        rim.AddLathe(
            [
                new(Radius * 0.86f, -HalfThickness),
                new(Radius, -HalfThickness * 0.45f),
                new(Radius, HalfThickness * 0.45f),
                new(Radius * 0.86f, HalfThickness),
            ],
            Segments,
            RimColor
        );
        coin.Add(rim, Pose.Turned(pitch: 90));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The face is a shallow dish; its inward-leaning normals make a highlight sweep across the spinning coin.
            AddFan(
                coin,
                new Vector3(0, 0, side * HalfThickness * 0.82f),
                Color.Hex("FFD54A"),
                Segments,
                (corner, _) => (Around(corner, Segments) * Radius * 0.86f, HalfThickness),
                DishLean,
                DishEdgeColor
            );
            // Ten corners alternate between 0.56 and 0.26 of the radius, which gives five points;
            // the offset of 2.5 is a quarter turn and puts the first point at the top. The star's
            // rim depth of 0.043 lies just below the dish, so no gap shows under its edge.
            AddFan(
                coin,
                new Vector3(0, 0, side * (HalfThickness + 0.022f)),
                StarColor,
                10,
                (corner, isOuter) => (Around(corner + 2.5f, 10) * Radius * (isOuter ? 0.56f : 0.26f), HalfThickness * 0.86f),
                lean: 4.4f,
                Color.Hex("FFE27A")
            );
        }
        return coin;
    }

    /// <summary>A plain disc with a quarter of the triangles and the same colours.</summary>
    public static MeshBuilder BuildFar()
    {
        const int segments = 8;
        var rim = new MeshBuilder();
        rim.AddLathe([new(Radius, -HalfThickness), new(Radius, HalfThickness)], segments, RimColor);
        var coin = new MeshBuilder().Add(rim, Pose.Turned(pitch: 90));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            AddFan(
                coin,
                new Vector3(0, 0, side * HalfThickness),
                StarColor,
                segments,
                (corner, _) => (Around(corner, segments) * Radius, HalfThickness),
                DishLean,
                DishEdgeColor
            );
        return coin;
    }

    private static void AddFan(
        MeshBuilder coin,
        Vector3 middle,
        Color middleColor,
        int count,
        Func<int, bool, (Vector2 Place, float Depth)> rimAt,
        float lean,
        Color rimColor
    )
    {
        // The side comes from the sign of middle.Z, so middle must not lie at z 0, where depth and
        // normals would lose their direction. rimAt returns a positive depth for both sides.
        var side = MathF.Sign(middle.Z);
        var center = coin.AddVertex(middle, new(0, 0, side), middleColor);
        for (var corner = 0; corner < count; corner++)
        {
            var (place, depth) = rimAt(corner, corner % 2 == 0);
            coin.AddVertex(new(place, side * depth), new(place * lean, side), rimColor);
        }
        // The rim vertices directly follow the centre, so corner n has index center + 1 + n. The
        // remainder joins the last corner to the first.
        for (var corner = 0; corner < count; corner++)
            coin.AddTriangle(center, center + 1 + corner, center + 1 + (corner + 1) % count);
    }

    private static Vector2 Around(float corner, int count)
    {
        var (sin, cos) = MathF.SinCos(corner * MathF.Tau / count);
        return new(cos, sin);
    }
}
