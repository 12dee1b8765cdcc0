using Talvo.Art.Streets;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>Roads of one type that share lanes and dangers, so that every scheme for the type fits all of them.</summary>
internal sealed record RoadFamily(RoadType Type, RoadLogic Lanes, params Func<StreetModel>[] Models)
{
    /// <summary>Mirrors the lane objects from left to right.</summary>
    public bool MirrorsLanes { get; init; }

    /// <summary>Lethal parts of the road itself.</summary>
    public RoadDanger[] Dangers { get; init; } = [];

    /// <summary>Adds further triggers and objects to each road template.</summary>
    public Action<SceneObject>? Equip { get; init; }
}
