using Talvo.Data;

namespace Talvo.GameLogic;

/// <summary>Constant settings of a run. Distances are in metres.</summary>
public interface IInGameConfig
{
    /// <summary>The name of the camera template.</summary>
    string DefaultCameraPrefab { get; }

    /// <summary>The name of the default virtual camera template.</summary>
    string GeneralVirtualCameraPrefab { get; }
    float LaneObjectGenerateDistance { get; }

    /// <summary>The distance behind the runner at which lane objects are removed.</summary>
    float LaneObjectRemoveDistance { get; }

    /// <summary>The distances ahead of the runner at which lane objects spawn.</summary>
    IReadOnlyDictionary<LaneObjectSpawnDistance, float> LaneObjectSpawnDistances { get; }
}
