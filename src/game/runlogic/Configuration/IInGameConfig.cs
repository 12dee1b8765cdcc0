using Talvo.Data;

namespace Talvo.GameLogic;

/// <summary>The fixed values of runs. Distances are metres.</summary>
public interface IInGameConfig
{
    /// <summary>The name of the camera's template.</summary>
    string DefaultCameraPrefab { get; }

    /// <summary>The name of the template of the virtual camera that runs are seen with.</summary>
    string GeneralVirtualCameraPrefab { get; }
    float LaneObjectGenerateDistance { get; }

    /// <summary>How far behind the runner lane objects go.</summary>
    float LaneObjectRemoveDistance { get; }

    /// <summary>How far ahead of the runner they appear.</summary>
    IReadOnlyDictionary<LaneObjectSpawnDistance, float> LaneObjectSpawnDistances { get; }
}
