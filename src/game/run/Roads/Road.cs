using Stage;
using Talvo.Definitions;
using Talvo.Pools;

namespace Talvo.Track;

/// <summary>A pooled road piece, linked to the previous and next pieces while it is on the track.</summary>
public class Road : IPoolable
{
    /// <summary>The id of the road's template in this run.</summary>
    public uint RoadDescriptorId;
    public uint RoadInstanceId;

    /// <summary>The template's asset key.</summary>
    public string PrefabId = "";

    /// <summary>Whether lane objects are mirrored left to right.</summary>
    public bool MirrorLanes;
    public bool CanStartBossFight;
    public RoadType Type = RoadType.StraightNormal3Lanes;
    public AudioClip? AmbientSoundClip;

    /// <summary>Whether <see cref="RoadLogicConstraints"/> is used.</summary>
    public bool HasRoadLogicConstraint;
    public RoadLogicConstraint? RoadLogicConstraints;

    /// <summary>The template for <see cref="RoadLogicInstance"/>.</summary>
    [Authored]
    internal RoadLogic? _roadLogic;
    private TalvoRoadLogicConstraint? _constraintToApply;
    private RoadGenerator? _roadGenerator;

    /// <summary>Raised when the road is added to or removed from the track.</summary>
    public event Action<Road>? OnActivate;

    /// <inheritdoc cref="OnActivate"/>
    public event Action<Road>? OnDeactivate;

    /// <summary>The road's own lanes; null on templates.</summary>
    [field: Authored]
    public RoadLogic RoadLogicInstance { get; private set; } = null!;

    /// <summary>The previous road.</summary>
    public Road? parentRoad { get; internal set; }

    /// <summary>The next road; null for a junction.</summary>
    public Road? childRoad { get; internal set; }

    /// <summary>The branches of a junction, keyed by the junction's lanes.</summary>
    public Dictionary<Lane, Road> laneConnectchildren { get; } = [];

    /// <summary>The lane of the preceding junction that leads to this road.</summary>
    public Lane parentLane { get; internal set; }
    public int depthIndex { get; set; }
    public float distanceFromStart { get; set; }

    public override void Init()
    {
        if (!_roadLogic.Exists())
            EngineLog.Error($"RoadLogic not found for {Name}");
    }

    public override void Activate()
    {
        parentRoad = null;
        childRoad = null;
        if (RoadLogicInstance.Exists())
            RoadLogicInstance.UpdatePosition();
        OnActivate?.Invoke(this);
    }

    public override void Deactivate() => OnDeactivate?.Invoke(this);

    public override void Destroy() { }

    /// <summary>Instantiates and prepares the road logic, using the constraint's variant if one applies.</summary>
    public void InitRoadLogic()
    {
        if (!RoadLogicInstance.Exists() && ChooseRoadLogic() is { } template)
        {
            RoadLogicInstance = Objects.Instantiate(template, Transform);
            RoadLogicInstance.Transform.LocalPosition = default;
            RoadLogicInstance.Transform.LocalRotation = System.Numerics.Quaternion.Identity;
        }
        if (RoadLogicInstance.Exists())
            RoadLogicInstance.Init();
    }

    public void SetRoadLogicConstraintToApply(TalvoRoadLogicConstraint constraintsToApply) => _constraintToApply = constraintsToApply;

    public void SetRoadLogic(RoadLogic logic) => _roadLogic = logic;

    public void SetRoadGenerator(RoadGenerator roadGenerator) => _roadGenerator = roadGenerator;

    /// <summary>
    /// Returns the road that follows a lane and updates the lane. At a junction, an unconnected lane uses the nearest connection.
    /// </summary>
    internal Road? GetNextRoad(ref Lane lane)
    {
        if (!RoadLogicInstance.UseLaneConnection)
            return childRoad;
        var from = lane;
        if (RoadLogicInstance.LaneConnections.MinBy(connection => Math.Abs(connection.From.ToInt() - from.ToInt())) is not { } nearest)
            return null;
        lane = nearest.To;
        return laneConnectchildren.GetValueOrDefault(nearest.From);
    }

    /// <summary>Also clears the neighbours' links, because the road may be reused elsewhere.</summary>
    internal void Disconnect()
    {
        if (parentRoad?.childRoad == this)
            parentRoad.childRoad = null;
        if (parentRoad?.laneConnectchildren.GetValueOrDefault(parentLane) == this)
            parentRoad.laneConnectchildren.Remove(parentLane);
        if (childRoad != null)
            childRoad.parentRoad = null;
        foreach (var child in laneConnectchildren.Values)
            child.parentRoad = null;
        laneConnectchildren.Clear();
        parentRoad = null;
        childRoad = null;
    }

    private RoadLogic? ChooseRoadLogic() =>
        HasRoadLogicConstraint
        && _constraintToApply is { } constraint
        && RoadLogicConstraints.Exists()
        && RoadLogicConstraints.Constraints.GetValueOrDefault(constraint) is { } other
        && other.Exists()
            ? other
            : _roadLogic;
}
