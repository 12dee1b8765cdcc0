using Talvo.Art.Streets;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>The gameplay side of a road: its type, lanes, dangers and triggers. It is the same in every environment.</summary>
internal sealed record RoadFamily(RoadType Type, Func<RoadLogic> CreateLanes)
{
    /// <summary>Mirrors the lane objects from left to right.</summary>
    public bool MirrorsLanes { get; init; }

    /// <summary>Lethal parts of the road itself.</summary>
    public RoadDanger[] Dangers { get; init; } = [];

    /// <summary>Whether the ground has the holes of <see cref="GapLayout"/>.</summary>
    public bool HasHoles => Array.Exists(Dangers, danger => danger.IsHole);

    /// <summary>Adds further triggers and objects to each road template.</summary>
    public Action<SceneObject>? Equip { get; init; }
}

/// <summary>An environment's models for one road family.</summary>
internal sealed record RoadSet(RoadFamily Family, params Func<StreetModel>[] Models);
