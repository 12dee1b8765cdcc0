using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon;

/// <summary>
/// What the streets of the lagoon city are put together from. Every piece begins and ends alike: a row of houses on the left,
/// the road, a quay, the canal and the houses on its far bank.
/// </summary>
public sealed partial class LagoonStreet(string name, int seed)
{
    public const float End = StreetDraft.Length;
    public const float LeftWall = -4.1f;
    public const float RoadEdge = 2.3f;
    public const float QuayEdge = 3.05f;
    public const float FarBank = 9.6f;
    public const float WaterLevel = -1.1f;
    public const float PavementHeight = 0.12f;
    public const float KerbWidth = 0.12f;

    private const float KerbEdge = -RoadEdge - KerbWidth;
    private const float CanalFloor = -1.4f;
    private const float FarBankLevel = -0.35f;

    private readonly StreetDraft _draft = new(name);

    public Random Random { get; } = new(seed);

    public StreetPiece Bake() => StreetBaker.Bake(_draft, Neighbours());

    public void Put(MeshBuilder thing, float x, float y, float z, float yaw = 0, float roll = 0) =>
        Put(thing, Pose.At(x, y, z, yaw, roll: roll));

    public void Put(MeshBuilder thing, Matrix4x4 pose) => _draft.Scenery.Add(thing, pose);

    /// <summary>Something small, that is left out far away.</summary>
    public void PutDetail(MeshBuilder thing, Matrix4x4 pose) => _draft.Details.Add(thing, pose);

    /// <summary>Something that was built where it stands.</summary>
    public void Put(MeshBuilder thing) => _draft.Scenery.Add(thing);

    /// <summary>Houses as they stand at both ends of every piece, for the light there.</summary>
    private static MeshBuilder Neighbours()
    {
        var neighbours = new MeshBuilder();
        foreach (var z in (ReadOnlySpan<float>)[-12, End])
        {
            neighbours.Add(new House(0, 12, 13).Build(), Pose.At(LeftWall, 0, z));
            neighbours.Add(new House(0, 12, 10.5f).Build(), Pose.Mirrored * Pose.At(FarBank, FarBankLevel, z));
        }
        return neighbours;
    }
}
