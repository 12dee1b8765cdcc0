using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon;

/// <summary>
/// Builds the streets of the lagoon city: houses on the left, the road, a quay, the canal and the houses on the far bank.
/// </summary>
public sealed partial class LagoonStreet(string name, int seed) : StreetBuilder(name, seed)
{
    public const float LeftWall = -4.1f;
    public const float QuayEdge = 3.05f;
    public const float FarBank = 9.6f;
    public const float WaterLevel = -1.1f;
    public const float FarBankLevel = -0.35f;
    public const float PavementHeight = 0.12f;
    public const float KerbWidth = 0.12f;

    private const float KerbEdge = -RoadEdge - KerbWidth;
    private const float CanalFloor = -1.4f;

    protected override MeshBuilder BuildNeighbour(bool isTunnel) =>
        isTunnel
            ? new MeshBuilder().Add(Vault.Gallery.Build(bays: 1), Matrix4x4.CreateScale(1, 1, NeighbourLength / Vault.BayLength))
            : new MeshBuilder()
                .Add(new House(0, NeighbourLength, 13).Build(), Pose.At(LeftWall, 0, 0))
                .Add(new House(0, NeighbourLength, 10.5f).Build(), Pose.Mirrored * Pose.At(FarBank, FarBankLevel, 0));
}
