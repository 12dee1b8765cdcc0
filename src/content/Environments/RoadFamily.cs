using Talvo.Art.Streets;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>Roads of one type. Their lanes and dangers are the same, so that any scheme for the type fits on each of them.</summary>
internal sealed record RoadFamily(RoadType Type, RoadLogic Lanes, params Func<StreetPiece>[] Pieces)
{
    /// <summary>Everything on the lanes changes sides.</summary>
    public bool MirrorsLanes { get; init; }

    /// <summary>What kills on the road itself.</summary>
    public RoadDanger[] Dangers { get; init; } = [];

    /// <summary>Adds what else the road asks of the runner.</summary>
    public Action<SceneObject>? Equip { get; init; }
}
