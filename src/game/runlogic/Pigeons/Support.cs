using System.Numerics;
using Stage;

namespace Talvo.GameLogic;

/// <summary>An ally who helps the runner for a while.</summary>
public class Support(SceneObject? prefab, Vector3 offset, uint id, string? laneObjectName, float duration, float distance, bool canBePickup)
{
    public SceneObject? Prefab { get; } = prefab;

    /// <summary>From the runner.</summary>
    public Vector3 OffSet { get; } = offset;
    public uint Id { get; } = id;

    /// <summary>What the runner picks up to call the ally.</summary>
    public string? LaneObjectName { get; } = laneObjectName;

    /// <summary>Seconds.</summary>
    public float Duration { get; } = duration;
    public float Distance { get; } = distance;

    /// <summary>Waits on the track.</summary>
    public bool CanBePickup { get; } = canBePickup;
}
