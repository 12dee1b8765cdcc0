using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon;

public sealed partial class LagoonStreet
{
    public void AddRoad() => AddGround(-RoadEdge, 0, RoadEdge, 0, LagoonGround.Road, 0.86f, 0, End);

    public void AddPavement(float from = 0, float to = End)
    {
        AddPaving(LeftWall, KerbEdge, from, to);
        AddKerb(-RoadEdge, KerbEdge, from, to);
    }

    /// <summary>White stone instead of the pavement, where the road bridges water.</summary>
    public void AddBridgeEdge(float left, float from, float to)
    {
        AddPaleBand(left, KerbEdge, from, to);
        AddKerb(-RoadEdge, KerbEdge, from, to);
    }

    /// <summary>The white edge that leads from the road's level up to a pavement or square, on either side.</summary>
    public void AddKerb(float foot, float top, float from, float to)
    {
        if (top < foot)
            AddGround(top, PavementHeight, foot, 0, LagoonGround.Kerb, 1, from, to);
        else
            AddGround(foot, 0, top, PavementHeight, LagoonGround.Kerb, 1, from, to);
    }

    /// <summary>The red paving of pavements and squares.</summary>
    public void AddPaving(float left, float right, float from, float to) =>
        AddGround(left, PavementHeight, right, PavementHeight, LagoonGround.Pavement, 0.92f, from, to);

    /// <summary>A band of white stone, as the quay.</summary>
    public void AddPaleBand(float left, float right, float from, float to, float height = PavementHeight) =>
        AddGround(left, height, right, height, LagoonGround.Quay, 0.88f, from, to);

    public void AddQuay(float from = 0, float to = End)
    {
        AddGround(RoadEdge, 0, QuayEdge, 0, LagoonGround.Quay, 0.88f, from, to);
        AddBankWall(Pose.At(QuayEdge, 0.02f, from), to - from);
    }

    public void AddCanal(float from = 0, float to = End) => AddWater(QuayEdge - 0.05f, FarBank + 0.1f, from, to);

    public void AddWater(float left, float right, float from, float to) => _draft.AddWater(left, right, WaterLevel, from, to);

    /// <summary>Wet masonry between a street and the floor of a canal, along z from the origin of the pose and facing its +x.</summary>
    public void AddBankWall(Matrix4x4 pose, float length)
    {
        var wall = new MeshBuilder();
        wall.AddPanel(
            new(0, CanalFloor, 0),
            new(0, CanalFloor, length),
            new(0, 0, length),
            Vector3.Zero,
            Color.White,
            LagoonAtlas.Masonry.Part(0, 0.625f, 1, 0.875f),
            columns: (int)MathF.Ceiling(length / 2.6f)
        );
        Put(wall, pose);
    }

    private void AddGround(
        float left,
        float leftHeight,
        float right,
        float rightHeight,
        UvArea area,
        float brightness,
        float from,
        float to
    ) =>
        _draft.AddGround(
            new(left, leftHeight),
            new(right, rightHeight),
            area,
            LagoonGround.RepeatLength,
            Color.White.Times(brightness),
            from,
            to
        );
}
