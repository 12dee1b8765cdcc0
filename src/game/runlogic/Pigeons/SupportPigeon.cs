using System.Numerics;
using Stage;
using Talvo.Definitions;

namespace Talvo.GameLogic;

/// <summary>A pigeon that helps the runner.</summary>
public partial class SupportPigeon(
    SceneObject? prefab,
    SceneObject? callOutPrefab,
    SceneObject? progressPrefab,
    Vector3 offset,
    PigeonType type,
    string? laneObjectName,
    float duration,
    float distance,
    bool canBePickup,
    bool isDestroyerPigeon
) : Support(prefab, offset, (uint)type, laneObjectName, duration, distance, canBePickup)
{
    public PigeonType Type => (PigeonType)Id;

    /// <summary>Used by the HUD, like <see cref="ProgressPrefab"/>.</summary>
    public SceneObject? CallOutPrefab { get; } = callOutPrefab;
    public SceneObject? ProgressPrefab { get; } = progressPrefab;

    /// <summary>Whether the pigeon destroys obstacles ahead.</summary>
    public bool IsDestroyer { get; } = isDestroyerPigeon;

    public static PigeonSupportBuilder GetBuilder() => new();
}
