using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon;

/// <summary>
/// Builds the streets of the lagoon city. All roads start and end with the same cross-section: houses on the left, the road, a quay, the
/// canal and the houses on the far bank.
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
    private bool _beginsInVault;
    private bool _endsInVault;

    public Random Random { get; } = new(seed);

    /// <summary>Shifts the whole street sideways along the road's course.</summary>
    public void Bend(Func<float, float> sidewaysAt) => _draft.Bend(sidewaysAt);

    /// <summary>Merges another street into this one, for forks.</summary>
    public void Add(LagoonStreet branch) => _draft.Add(branch._draft);

    /// <param name="exits">The x offsets at which the following roads start.</param>
    public StreetModel Bake(params ReadOnlySpan<float> exits) => StreetBaker.Bake(_draft, Neighbours(exits.IsEmpty ? [0] : exits));

    public void Put(MeshBuilder model, float x, float y, float z, float yaw = 0, float roll = 0) =>
        Put(model, Pose.At(x, y, z, yaw, roll: roll));

    public void Put(MeshBuilder model, Matrix4x4 pose) => _draft.Scenery.Add(model, pose);

    /// <summary>Adds a small model that is culled at a distance.</summary>
    public void PutDetail(MeshBuilder model, Matrix4x4 pose) => _draft.Details.Add(model, pose);

    /// <summary>Adds a model that is already in street coordinates.</summary>
    public void Put(MeshBuilder model) => _draft.Scenery.Add(model);

    /// <summary>Stand-in geometry for the neighbouring roads, so that baked light matches at the seams.</summary>
    private MeshBuilder Neighbours(ReadOnlySpan<float> exits)
    {
        var neighbours = new MeshBuilder();
        AddAt(0, -12, _beginsInVault);
        foreach (var exit in exits)
            AddAt(exit, End, _endsInVault);
        return neighbours;

        void AddAt(float x, float z, bool isVault)
        {
            if (isVault)
            {
                neighbours.Add(Vault.Build(12), Pose.At(x, 0, z));
                return;
            }
            neighbours.Add(new House(0, 12, 13).Build(), Pose.At(x + LeftWall, 0, z));
            neighbours.Add(new House(0, 12, 10.5f).Build(), Pose.Mirrored * Pose.At(x + FarBank, FarBankLevel, z));
        }
    }
}
