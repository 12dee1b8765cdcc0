using Stage;
using Talvo.Definitions;
using Talvo.Pools;

namespace Talvo.Track;

/// <summary>A piece of road. It comes from a pool and knows the pieces before and behind it while it lies on the track.</summary>
public class Road : IPoolable
{
    /// <summary>Which template of the run it is made from.</summary>
    public uint RoadDescriptorId;
    public uint RoadInstanceId;

    /// <summary>The template's key.</summary>
    public string PrefabId = "";

    /// <summary>Lane objects change sides.</summary>
    public bool MirrorLanes;
    public bool CanStartBossFight;
    public RoadType Type = RoadType.StraightNormal3Lanes;
    public AudioClip? AmbientSoundClip;

    /// <summary>Whether <see cref="RoadLogicConstraints"/> count.</summary>
    public bool HasRoadLogicConstraint;
    public RoadLogicConstraint? RoadLogicConstraints;

    /// <summary>The template of its lanes.</summary>
    [Authored]
    internal RoadLogic? _roadLogic;
    private TalvoRoadLogicConstraint? _constraintToApply;
    private RoadGenerator? _roadGenerator;

    /// <summary>Raised when the road is laid on the track and when it is taken away.</summary>
    public event Action<Road>? OnActivate;

    /// <inheritdoc cref="OnActivate"/>
    public event Action<Road>? OnDeactivate;

    /// <summary>Its own lanes. Templates have none.</summary>
    [field: Authored]
    public RoadLogic RoadLogicInstance { get; private set; } = null!;

    /// <summary>The road before it.</summary>
    public Road? parentRoad { get; internal set; }

    /// <summary>The road behind it; null for a junction.</summary>
    public Road? childRoad { get; internal set; }

    /// <summary>The roads behind a junction, by the junction's lanes.</summary>
    public Dictionary<Lane, Road> laneConnectchildren { get; } = [];

    /// <summary>The lane of the junction before it that leads here.</summary>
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

    /// <summary>Gives the road its lanes: those of the constraint to apply, or its own.</summary>
    public void InitRoadLogic()
    {
        if (!RoadLogicInstance.Exists() && ChooseRoadLogic() is { } template)
        {
            RoadLogicInstance = Objects.Copy(template, Transform);
            RoadLogicInstance.Transform.LocalPosition = default;
            RoadLogicInstance.Transform.LocalRotation = System.Numerics.Quaternion.Identity;
        }
        if (RoadLogicInstance.Exists())
            RoadLogicInstance.Init();
    }

    public void SetRoadLogicConstraintToApply(TalvoRoadLogicConstraint constraintsToApply) => _constraintToApply = constraintsToApply;

    public void SetRoadLogic(RoadLogic logic) => _roadLogic = logic;

    public void SetRoadGenerator(RoadGenerator roadGenerator) => _roadGenerator = roadGenerator;

    /// <summary>The road that follows a lane, and the lane there. At a junction a lane that leads nowhere joins its nearest neighbour.</summary>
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

    /// <summary>Neighbours forget the road too: it may lie elsewhere soon.</summary>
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
