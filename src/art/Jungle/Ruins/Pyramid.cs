using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;

namespace Talvo.Art.Jungle.Ruins;

/// <summary>A stepped pyramid centred on the origin, with a stairway that faces the runner and a shrine on top.</summary>
public sealed record Pyramid(float HalfWidth, int Tiers, float TierHeight)
{
    private float Height => Tiers * TierHeight;

    public MeshBuilder Build()
    {
        var pyramid = new MeshBuilder();
        for (var tier = 0; tier < Tiers; tier++)
            AddTier(
                pyramid,
                HalfWidthOf(tier),
                tier * TierHeight,
                TierHeight,
                tier % 3 == 2 ? JungleAtlas.Frieze : Walls.Courses(TierHeight)
            );
        var (top, stairs) = (HalfWidthOf(Tiers - 1), HalfWidth * 0.22f);
        var (foot, landing) = (new Vector3(0, 0, -HalfWidth - TierHeight), new Vector3(0, Height, -top - 0.3f));
        var side = new Vector3(stairs, 0, 0);
        pyramid.AddPanel(foot - side, foot + side, landing + side * 0.8f, landing - side * 0.8f, Color.White, JungleAtlas.Stairs, rows: 3);
        AddShrine(pyramid, half: top * 0.66f);
        return pyramid;
    }

    private float HalfWidthOf(int tier) => HalfWidth * (1 - tier / (Tiers + 1.6f));

    private static void AddTier(MeshBuilder pyramid, float half, float foot, float height, UvArea area)
    {
        var ledge = height * 0.14f;
        var face = Walls.BuildFront(-half, half, height - ledge, area, tileLength: MathF.Max(Walls.TileLength, height * 3.5f));
        foreach (var yaw in (ReadOnlySpan<float>)[-90, 0, 90])
            pyramid.Add(face, Pose.At(0, foot, -half) * Pose.Turned(yaw));
        var edge = half + ledge / 2;
        pyramid.AddMossyLedge(new(-edge, foot + height - ledge, -edge), new(edge, foot + height, edge));
    }

    private void AddShrine(MeshBuilder pyramid, float half)
    {
        var eaves = Height + half * 1.1f;
        pyramid.AddBox(
            new(-half, Height, -half),
            new(half, eaves, half),
            Color.White,
            JungleAtlas.Masonry.Part(0, 0, 0.7f, 0.5f),
            hasTop: false
        );
        pyramid.AddBox(
            new(-half * 0.3f, Height, -half - 0.1f),
            new(half * 0.3f, Height + half * 0.85f, -half),
            JungleColors.Fire.Emissive(0.9f)
        );
        pyramid.AddBox(
            new(-half * 1.15f, eaves, -half * 1.15f),
            new(half * 1.15f, eaves + half * 0.5f, half * 1.15f),
            Color.White,
            JungleAtlas.Frieze
        );
        pyramid.AddBox(
            new(-half * 0.55f, eaves + half * 0.5f, -half * 0.2f),
            new(half * 0.55f, eaves + half * 1.5f, half * 0.2f),
            Color.White,
            JungleAtlas.Mask
        );
    }
}
