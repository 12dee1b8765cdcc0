using Talvo.Art.Streets;
using Talvo.Definitions;
using static Talvo.Bosses.BossTrigger;

namespace Talvo.Content.Environments;

/// <summary>The road families that all environments share, so that one set of schemes and level setups fits them all.</summary>
internal static class RoadFamilies
{
    public static readonly RoadFamily Straight = Along(RoadType.StraightNormal3Lanes, StreetCourse.Straight);
    public static readonly RoadFamily StraightMirrored = Straight with { MirrorsLanes = true };
    public static readonly RoadFamily Start = Straight with { Type = RoadType.First };
    public static readonly RoadFamily Alley = Straight with { Type = RoadType.Alley, Equip = RoadTriggers.FlyLow() };
    public static readonly RoadFamily OpenSky = Straight with { Type = RoadType.Fly, Equip = RoadTriggers.AddTailwind };
    public static readonly RoadFamily LeftBend = Along(RoadType.Wavy, RoadLayout.LeftBend);

    /// <summary>Has a type of its own, because mirroring the left bend's schemes would not mirror the rotation of their objects.</summary>
    public static readonly RoadFamily RightBend = Along(RoadType.Wavy1, RoadLayout.RightBend);

    public static readonly RoadFamily Hill = Along(RoadType.StraightNormal3LanesStrairs, RoadLayout.Hill) with
    {
        Equip = RoadTriggers.FlyLow(from: 16, to: 42),
    };

    public static readonly RoadFamily Gap = Straight with
    {
        Type = RoadType.Gap1,
        Equip = RoadTriggers.AddGap,
        Dangers = [.. Hole(GapLayout.Holes[0], lanes: [-1, 0, 1]), .. Hole(GapLayout.Holes[1], lanes: [-1, 1])],
    };

    public static readonly RoadFamily Fork = new(RoadType.Split2WaysLong, () => StreetLanes.MakeFork("Fork lanes"))
    {
        Equip = RoadTriggers.AddFork,
        Dangers = [new(Lane: 0, ForkLayout.DividerFrom - 0.5f, StreetDraft.Length, Top: 12, EscapeLane: -1)],
    };

    public static readonly RoadFamily TunnelEntrance = Straight with
    {
        Type = RoadType.SubwayEntrace,
        Equip = RoadTriggers.AddTunnelEntrance,
    };

    public static readonly RoadFamily Tunnel = Straight with { Type = RoadType.Subway, Equip = RoadTriggers.FlyLow() };

    /// <summary>The last road of a tunnel, which restores the mood.</summary>
    public static readonly RoadFamily TunnelExit = Tunnel with { Type = RoadType.CorridorEnd };

    /// <summary>The two roads of a gadget tutorial. These roads are copies of other roads.</summary>
    public static readonly RoadFamily GadgetBriefing = Straight with { Type = RoadType.Intro };
    public static readonly RoadFamily GadgetPractice = Straight with { Type = RoadType.Dock };

    /// <summary>The roads of a boss fight, one for each state of the boss. These roads are copies of other roads.</summary>
    public static readonly RoadFamily BossIdle = ForBoss(RoadType.BossFight, BossStateTrigger.Boss_Idle_Activate);
    public static readonly RoadFamily BossPrimary = ForBoss(RoadType.BossAttack, BossStateTrigger.Boss_Primary_Activate);
    public static readonly RoadFamily BossSecondary = ForBoss(RoadType.BossLoop, BossStateTrigger.Boss_Secondary_Activate);

    /// <summary>Leads to a ride; see <see cref="VehiclePlatform"/>.</summary>
    public static readonly RoadFamily Platform = new(RoadType.VehicleTurn, () => StreetLanes.MakeWithPlatform("Platform lanes"));
    public static readonly RoadFamily Ride = Along(RoadType.CarRoad, StreetCourse.Straight, RideLayout.LaneWidth);
    public static readonly RoadFamily RideBend = Along(RoadType.CarTurn, RideLayout.Bend, RideLayout.LaneWidth);

    /// <summary>The type of the tutorial's schemes. Its roads are copies of roads of other families.</summary>
    public static readonly RoadFamily Tutorial = Straight with { Type = RoadType.StraightNormal3LanesTutorial };

    /// <summary>The type of the extension schemes, which are laid over another scheme on a straight road. It has no roads.</summary>
    public static readonly RoadFamily Extension = Straight with { Type = RoadType.Crazy1 };

    /// <summary>For each road type, the family on which its schemes are laid out.</summary>
    public static readonly IReadOnlyDictionary<RoadType, RoadFamily> ByType = new[]
    {
        Straight,
        Start,
        Alley,
        OpenSky,
        LeftBend,
        RightBend,
        Hill,
        Gap,
        Fork,
        TunnelEntrance,
        Tunnel,
        TunnelExit,
        GadgetBriefing,
        GadgetPractice,
        BossIdle,
        BossPrimary,
        BossSecondary,
        Platform,
        Ride,
        RideBend,
        Tutorial,
        Extension,
    }.ToDictionary(family => family.Type);

    private static RoadFamily Along(RoadType type, StreetCourse course, float laneWidth = RoadLayout.LaneWidth) =>
        new(type, () => StreetLanes.Make($"{type} lanes", course, laneWidth));

    private static RoadFamily ForBoss(RoadType type, BossStateTrigger state) =>
        Straight with
        {
            Type = type,
            Equip = street => RoadTriggers.AddBossTrigger(street, state),
        };

    /// <summary>
    /// A hole in the given lanes. A shielded runner is moved to the middle lane if that has a bridge, and otherwise stays in the current
    /// lane.
    /// </summary>
    private static IEnumerable<RoadDanger> Hole(float from, int[] lanes) =>
        lanes.Select(lane => new RoadDanger(lane, from, from + GapLayout.HoleLength, Top: 0.15f, EscapeLane: lanes.Contains(0) ? lane : 0));
}
