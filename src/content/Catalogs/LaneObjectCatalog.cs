/*
 * Lists the obstacles, ramps and pickups of the lanes by prefab name. Obstacle, Ramp and Pickup
 * fix the type and the pool size, and Entry fills in what all of them share.
 */
using Talvo.Data;

namespace Talvo.Content.Catalogs;

/// <summary>Everything that stands on the lanes. How many instances wait decides whether any must be made during a run.</summary>
internal sealed class LaneObjectCatalog : Catalog<LaneObjectDataBase, LaneObjectData>
{
    /// <summary>
    /// Together the pools hold 110 instances: 5 obstacles with 6 each, 4 ramps with 4 each, 60
    /// coins, 2 suitcases and 2 pigeons.
    /// </summary>
    protected override LaneObjectData[] Entries =>
        [
            Obstacle("LO_JumpBarrier"),
            Obstacle("LO_FruitCrates"),
            Obstacle("LO_SlideGate"),
            Obstacle("LO_HalfGate"),
            Obstacle("LO_CargoStack"),
            Ramp("LO_SpeedUp"),
            Ramp("LO_Springboard"),
            Ramp("LO_RampUp"),
            Ramp("LO_CargoDeck"),
            Pickup("LO_Coin", instances: 60),
            Pickup("LO_Suitcase", instances: 2),
            Pickup("LO_Pigeon", instances: 2),
        ];

    private LaneObjectData Obstacle(string name) => Entry(name, LaneObjectType.Obstacle, 6);

    private LaneObjectData Ramp(string name) => Entry(name, LaneObjectType.Ramp, 4);

    /// <summary>
    /// Pickups pass their own count because coins need far more than the others.
    /// </summary>
    private LaneObjectData Pickup(string name, int instances) => Entry(name, LaneObjectType.Pickupable, instances);

    private LaneObjectData Entry(string name, LaneObjectType type, int instances) =>
        new()
        {
            Prefab = Asset(name),
            Type = type,
            PoolInstance = instances,
            SpawnDistance = LaneObjectSpawnDistance.Long,
        };
}
