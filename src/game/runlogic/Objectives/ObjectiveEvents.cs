using Korvat.Core;
using Talvo.Events;
using Talvo.GameMode;

namespace Talvo.Objectives;

/// <summary>What is counted in a run besides the runner's own deeds, and how far the level's objectives have come. Things go by their ids.</summary>
public sealed class ObjectiveEvents : EventGroup
{
    public readonly Dispatch<float> VehicleDistanceTaken = new();

    /// <summary>Seconds, as are the other times.</summary>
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

    /// <summary>The objective that is reached, and the next one of its row.</summary>
    public readonly Dispatch<Objective, Objective?> ObjectiveCompleted = new();
    public readonly Dispatch LastObjectiveCompleted = new();

    /// <summary>The objective, its counts, and the way from the star before to its own, where 1 is reached.</summary>
    public readonly Dispatch<Objective, ObjectiveValues, float> ObjectiveChanged = new();

    /// <summary>The stars earned so far.</summary>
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
