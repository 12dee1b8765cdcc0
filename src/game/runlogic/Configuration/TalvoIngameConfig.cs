/*
 * Supplies the fixed camera names and lane object distances of a run.
 */
using Talvo.Data;

namespace Talvo.GameLogic;

/// <inheritdoc cref="IInGameConfig"/>
public class TalvoIngameConfig : IInGameConfig
{
    public string DefaultCameraPrefab => "Camera";
    public string GeneralVirtualCameraPrefab => "general_IngameCam";
    public float LaneObjectGenerateDistance => 100;
    public float LaneObjectRemoveDistance => 40;

    /// <summary>
    /// Built once per instance, with distances rising from 50 to 200. Indexing a key that has no
    /// entry throws, so a new enum value needs a line here.
    /// </summary>
    public IReadOnlyDictionary<LaneObjectSpawnDistance, float> LaneObjectSpawnDistances { get; } =
        new Dictionary<LaneObjectSpawnDistance, float>(new LaneObjectSpawnDistanceComparer())
        {
            [LaneObjectSpawnDistance.Shortest] = 50,
            [LaneObjectSpawnDistance.Short] = 75,
            [LaneObjectSpawnDistance.Medium] = 100,
            [LaneObjectSpawnDistance.Long] = 150,
            [LaneObjectSpawnDistance.Longest] = 200,
        };
}
