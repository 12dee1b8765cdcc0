using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon;

public sealed partial class LagoonStreet
{
    /// <summary>Adds red paving between two curved edges.</summary>
    public void AddPaving(Func<float, float> leftAt, Func<float, float> rightAt, float from, float to) =>
        AddGround(leftAt, rightAt, LagoonGround.Pavement, 0.92f, from, to);

    public void AddPavement(float from = 0, float to = End)
    {
        AddPaving(LeftWall, KerbEdge, from, to);
        AddKerb(-RoadEdge, KerbEdge, from, to);
        AddStep(LeftWall, -RoadEdge, from, bevel: KerbWidth);
    }

    /// <summary>Adds the vertical face at the near end of a pavement, where the ground in front is lower.</summary>
    public void AddStep(float left, float right, float z, float bevel = 0)
    {
        var step = new MeshBuilder();
        step.AddPanel(
            new(left, 0, z),
            new(right, 0, z),
            new(right - bevel, PavementHeight, z),
            new(left, PavementHeight, z),
            StreetColors.PaleStone
        );
        Put(step);
    }

    /// <summary>Adds white stone in place of the pavement, for bridges.</summary>
    public void AddBridgeEdge(float left, float from, float to)
    {
        AddPaleBand(left, KerbEdge, from, to);
        AddKerb(-RoadEdge, KerbEdge, from, to);
    }

    /// <summary>Adds the white kerb from the road's level up to a pavement, on either side.</summary>
    public void AddKerb(float foot, float top, float from, float to)
    {
        if (top < foot)
            AddGround(top, PavementHeight, foot, 0, LagoonGround.Kerb, 1, from, to);
        else
            AddGround(foot, 0, top, PavementHeight, LagoonGround.Kerb, 1, from, to);
    }

    /// <summary>Adds the red paving of pavements and squares.</summary>
    public void AddPaving(float left, float right, float from, float to) =>
        AddGround(left, PavementHeight, right, PavementHeight, LagoonGround.Pavement, 0.92f, from, to);

    /// <summary>Adds a strip of white quay stone.</summary>
    public void AddPaleBand(float left, float right, float from, float to, float height = PavementHeight) =>
        AddGround(left, height, right, height, LagoonGround.Quay, 0.88f, from, to);

    public void AddQuay(float from = 0, float to = End)
    {
        AddGround(RoadEdge, 0, QuayEdge, 0, LagoonGround.Quay, 0.88f, from, to);
        AddBankWall(Pose.At(QuayEdge, 0.02f, from), to - from);
    }

    public void AddCanal(float from = 0, float to = End) => AddWater(QuayEdge - 0.05f, FarBank + 0.1f, from, to);

    /// <summary>Adds the canal at both ends of a road whose middle is built over.</summary>
    public void AddCanalEnds(float from, float to)
    {
        AddQuay();
        AddCanal(0, from);
        AddCanal(to, End);
        AddFarBank(0, from + 1);
        AddFarBank(to - 1, End);
        AddCanalEnd(from);
    }

    /// <summary>Adds the wall that closes the canal, and the reflection of the house on it.</summary>
    public void AddCanalEnd(float z)
    {
        const float width = FarBank - QuayEdge;
        var end = Pose.At(QuayEdge, 0, z, yaw: 90);
        AddBankWall(end, width);
        AddReflection(end, facade: 0, width, 9);
    }

    public void AddWater(float left, float right, float from, float to) => Draft.AddWater(left, right, WaterLevel, from, to);

    /// <summary>Adds the wet wall between the street and the canal floor, along the pose's z axis and facing its +x.</summary>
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
            columns: House.ColumnsOf(length)
        );
        Put(wall, pose);
    }
}
