/*
 * Lists the objects that can stand on a lane, with their type, pool size and spawn distance.
 * Entries takes the shared list and adds the variants of those objects that an environment
 * replaces with its own. The factory methods all lead to Entry, which sets the long spawn
 * distance; Coin, BossDrone and Marker then shorten it. Names double as asset names and as keys
 * for the local variants, so they have to match in all these places.
 */
using Talvo.Content.Environments;
using Talvo.Data;
using Talvo.Track;
using Talvo.Tutorials;

namespace Talvo.Content.Catalogs;

/// <summary>All lane objects. The pool sizes determine whether a run has to instantiate more.</summary>
internal sealed class LaneObjectCatalog : Catalog<LaneObjectDataBase, LaneObjectData>
{
    /// <summary>
    /// Each shared entry stays directly in front of its own variants, in the order of the shared
    /// list.
    /// </summary>
    protected override LaneObjectData[] Entries => [.. SharedEntries.SelectMany(WithLocalVariants)];

    /// <summary>
    /// Renaming an object here without its key in LocalObstacles raises no error in the lookup; its
    /// variants just drop out. Enum.GetValues sorts by unsigned value, so Skip(1) leaves out the
    /// tutorial event with the lowest value, wherever it is declared.
    /// </summary>
    private LaneObjectData[] SharedEntries =>
        [
            Obstacle("LO_JumpBarrier"),
            Obstacle("LO_FruitCrates"),
            Obstacle("LO_SlideGate"),
            Obstacle("LO_HalfGate"),
            Entry("LO_CargoStack", LaneObjectType.Obstacle, 30),
            Obstacle("LO_StonePillar"),
            Obstacle("LO_Guard"),
            Obstacle("LO_HighDrone"),
            Obstacle("LO_LowDrone"),
            Entry("LO_LowLaserLeft", LaneObjectType.Obstacle, 4),
            Entry("LO_LowLaserRight", LaneObjectType.Obstacle, 4),
            Entry("LO_HighLaserLeft", LaneObjectType.Obstacle, 4),
            Entry("LO_HighLaserRight", LaneObjectType.Obstacle, 4),
            Entry("LO_Patrol", LaneObjectType.MovingObstacle, 6),
            Entry("LO_PorterCart", LaneObjectType.MovingObstacle, 4),
            Entry("LO_BoatTrolley", LaneObjectType.MovingObstacle, 3),
            Entry("LO_DeliveryVan", LaneObjectType.MovingObstacle, 8),
            Ramp("LO_SpeedUp"),
            Ramp("LO_Springboard"),
            Ramp("LO_DeflectorLeft"),
            Ramp("LO_DeflectorRight"),
            Ramp("LO_RampUp"),
            Ramp("LO_RampDown"),
            Ramp("LO_CargoDeckFront"),
            Entry("LO_CargoDeck", LaneObjectType.Ramp, 16),
            Entry("LO_BossTarget", LaneObjectType.Obstacle, 0),
            BossDrone(),
            Pickup("LO_WeaponCharger", instances: 0),
            Coin(),
            Entry("LO_Gulls", LaneObjectType.Decor, 3),
            OnDemand("LO_Suitcase"),
            OnDemand("LO_Suitcase_Big"),
            OnDemand("LO_ScoreBooster"),
            OnDemand("LO_Time_Extension"),
            OnDemand("LO_CoinEpic00"),
            OnDemand("LO_PigeonMurtle"),
            OnDemand("LO_PigeonSkellow"),
            OnDemand("LO_PigeonPipsa"),
            Placeholder("LO_PigeonGeneral"),
            Placeholder("LO_PowerupGeneral"),
            Placeholder("LO_PowerupGeneralCarMode"),
            .. Enum.GetValues<IngameTutorialStep.Events>()
                .Skip(1)
                .Select(step => Marker(LaneObjects.TutorialTriggerName(step), LaneObjectType.Tutorial)),
            .. LaneObjects.SingleLaneSteps.Select(step => Marker(LaneObjects.SingleLaneTriggerName(step), LaneObjectType.Tutorial)),
            .. Enum.GetValues<AbilityTutorialTriggerType>()
                .Select(type => Marker($"LO_AbilityTutorial_{type}", LaneObjectType.AbilityTutorial)),
        ];

    /// <summary>
    /// An object with local versions in two environments yields three entries: the shared one, then
    /// one for each environment. Variants take over only the type and pool size; as they come from
    /// Entry, they have the long spawn distance.
    /// </summary>
    private IEnumerable<LaneObjectData> WithLocalVariants(LaneObjectData shared) =>
        EnvironmentDefinition
            .All.Where(environment => environment.LocalObstacles.ContainsKey(shared.Prefab.Name!))
            .Select(environment => Entry(environment.LocalName(shared.Prefab.Name!), shared.Type, shared.PoolInstance))
            .Prepend(shared);

    /// <summary>
    /// Obstacles that need a pool size other than 12 call Entry directly, such as the lasers with
    /// 4.
    /// </summary>
    private LaneObjectData Obstacle(string name) => Entry(name, LaneObjectType.Obstacle, 12);

    private LaneObjectData Ramp(string name) => Entry(name, LaneObjectType.Ramp, 6);

    /// <summary>
    /// Has no usual pool size, since the callers range from 0 for the weapon charger to 270 for
    /// coins.
    /// </summary>
    private LaneObjectData Pickup(string name, int instances) => Entry(name, LaneObjectType.Pickupable, instances);

    /// <summary>Coins are too numerous to spawn at the long distance.</summary>
    private LaneObjectData Coin()
    {
        var entry = Pickup("LO_Coin", instances: 270);
        entry.SpawnDistance = LaneObjectSpawnDistance.Medium;
        // Leaves a margin of 130 above the 270 pooled coins.
        entry.MaxPoolInstances = 400;
        return entry;
    }

    /// <summary>Spawns near enough for the player to see it change lanes.</summary>
    private LaneObjectData BossDrone()
    {
        // With a pool size of 0, none is kept ready in advance.
        var entry = Entry("LO_BossDrone", LaneObjectType.Obstacle, 0);
        entry.SpawnDistance = LaneObjectSpawnDistance.Short;
        return entry;
    }

    /// <summary>A pickup that no scheme names; the run spawns it in place of a placeholder.</summary>
    private LaneObjectData OnDemand(string name)
    {
        var entry = Pickup(name, instances: 2);
        // Since no scheme refers to this pickup, the entry itself has to ask for loading.
        entry.ForceLoad = true;
        return entry;
    }

    /// <summary>
    /// Pools nothing, because an on-demand pickup appears in its place.
    /// </summary>
    private LaneObjectData Placeholder(string name) => Entry(name, LaneObjectType.Decor, 0);

    /// <summary>An invisible trigger. Since nobody sees it appear, it may spawn close ahead of the runner.</summary>
    private LaneObjectData Marker(string name, LaneObjectType type)
    {
        var entry = Entry(name, type, 1);
        entry.SpawnDistance = LaneObjectSpawnDistance.Shortest;
        return entry;
    }

    /// <summary>
    /// Every entry is created here, so a changed default reaches all objects whose factory does not
    /// override it afterwards.
    /// </summary>
    private LaneObjectData Entry(string name, LaneObjectType type, int instances) =>
        new()
        {
            Prefab = Asset(name),
            Type = type,
            PoolInstance = instances,
            SpawnDistance = LaneObjectSpawnDistance.Long,
        };
}
