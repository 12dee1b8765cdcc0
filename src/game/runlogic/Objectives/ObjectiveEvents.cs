using Korvat.Core;
using Talvo.Events;
using Talvo.GameMode;

namespace Talvo.Objectives;

/// <summary>Run events other than the runner's own actions, and objective progress. Items are passed by id.</summary>
public sealed class ObjectiveEvents : EventGroup
{
    public readonly Dispatch<float> VehicleDistanceTaken = new();

    /// <summary>All times are in seconds.</summary>
    public readonly Dispatch<float> IngameTime = new();
    public readonly Dispatch<float> GadgetTime = new();
    public readonly Dispatch<float> VehicleTime = new();
    public readonly Dispatch NearMiss = new();
    public readonly Dispatch<uint> ActivateVehicle = new();
    public readonly Dispatch<uint> DeactivateVehicle = new();
    public readonly Dispatch<uint> ActivatePigeon = new();
    public readonly Dispatch<uint> DeactivatePigeon = new();
    public readonly Dispatch<uint> PickupLootbox = new();
    public readonly Dispatch<uint> DestroyObstacle = new();
    public readonly Dispatch<uint, float> GadgetTimeChanged = new();
    public readonly Dispatch PickupVehicleTime = new();

    /// <summary>Arguments: the completed objective and the next one in its row.</summary>
    public readonly Dispatch<Objective, Objective?> ObjectiveCompleted = new();
    public readonly Dispatch LastObjectiveCompleted = new();

    /// <summary>Arguments: the objective, its values, and the progress from the previous star, where 1 is complete.</summary>
    public readonly Dispatch<Objective, ObjectiveValues, float> ObjectiveChanged = new();

    /// <summary>The argument is the number of stars earned so far.</summary>
    public readonly Dispatch<int> StarChanged = new();
    public readonly Dispatch<uint> BossSpawned = new();
    public readonly Dispatch<uint> BossDespawned = new();
    public readonly Dispatch<uint> BossDefeated = new();
    public readonly Dispatch<uint> BossHit = new();
    public readonly Dispatch<float, float> BossProgressChanged = new();
    public readonly Dispatch Revive = new();
    public readonly Dispatch<GmBase> GameModeStarted = new();
    public readonly Dispatch<GmBase> GameModeEnded = new();
}
