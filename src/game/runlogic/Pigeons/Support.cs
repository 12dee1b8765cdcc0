using System.Numerics;
using Stage;

namespace Talvo.GameLogic;

/// <summary>An ally that helps the runner for a limited time.</summary>
public class Support(SceneObject? prefab, Vector3 offset, uint id, string? laneObjectName, float duration, float distance, bool canBePickup)
{
    public SceneObject? Prefab { get; } = prefab;

    /// <summary>Relative to the runner.</summary>
    public Vector3 OffSet { get; } = offset;
    public uint Id { get; } = id;

    /// <summary>The pickup that summons the ally.</summary>
    public string? LaneObjectName { get; } = laneObjectName;

    /// <summary>Seconds.</summary>
    public float Duration { get; } = duration;
    public float Distance { get; } = distance;

    /// <summary>Whether the ally spawns as a pickup on the track.</summary>
    public bool CanBePickup { get; } = canBePickup;
}
