using Talvo.Art.Streets;
using Talvo.Bosses;
using Talvo.Character;
using Talvo.Content.Agents.Clips;
using Talvo.Content.Levels;
using Talvo.Track;
using static Talvo.Track.RoadTrigger;

namespace Talvo.Content.Environments;

/// <summary>Adds road triggers to road templates.</summary>
internal static class RoadTriggers
{
    private const Lane OuterLanes = Lane.Left1 | Lane.Right1;

    /// <summary>
    /// The first position at which a trigger takes effect. The runner's body touches an earlier one from the previous road, and the change
    /// of road then resets its constraint.
    /// </summary>
    private const float RoadStart = 0.7f;

    public static void AddDanger(SceneObject street, RoadDanger danger)
    {
        // The fall starts when half of the body is past the edge. It must not start so late that the animation ends inside the opposite
        // edge.
        var (from, to) = danger.IsHole
            ? (danger.From + LaneCourse.BodyRadius, danger.To - LaneCourse.BodyRadius - DeathClips.FallLength)
            : (danger.From, danger.To);
        var trigger = Add(street, TriggerType.Death, from, length: to - from);
        if (danger.IsHole)
            trigger.DeathType = LaneObjectObstacle.DeathAnimation.DeathFall;
        trigger.EscapeLane = LaneEnumExtension.ParseLane(danger.EscapeLane);
        RestrictToLane(trigger, danger.Lane, danger.Top);
    }

    /// <summary>Lowers the flight height, for roads with arches.</summary>
    public static Action<SceneObject> FlyLow(float from = RoadStart, float? to = null) =>
        street =>
        {
            Add(street, TriggerType.FlyOffsetConstraint, from).FlyOffset = new(0, 2, 0);
            if (to is { } end)
                Add(street, TriggerType.FlyOffsetConstraint, end).ToDefaultOffset = true;
        };

    /// <summary>Leads a flyer low and through the middle of the portal, and opens all lanes again behind it.</summary>
    public static void AddTunnelEntrance(SceneObject street)
    {
        FlyLow(from: RoadLayout.TunnelFrom - 20)(street);
        ForceFlyLane(street, RoadLayout.TunnelFrom - 10, Lane.Middle, open: Lane.Middle);
        Add(street, TriggerType.FlyConstraint, RoadLayout.TunnelFrom + 4).ResetEnabledLanes = true;
    }

    /// <summary>A tailwind carries a flyer across the open road and drops before its end.</summary>
    public static void AddTailwind(SceneObject street)
    {
        Add(street, TriggerType.FlySpeedConstraint, RoadStart).Speed = 15;
        Add(street, TriggerType.FlySpeedConstraint, StreetDraft.Length - 8).ToDefaultSpeed = true;
    }

    /// <summary>Keeps the gadget from being activated along a stretch of the road. Returns the trigger at its start.</summary>
    public static RoadTrigger DisableGadget(SceneObject street, float from, float to)
    {
        var start = Add(street, TriggerType.GadgetConstraint, from);
        start.IsDisabled = true;
        Add(street, TriggerType.GadgetConstraint, to);
        return start;
    }

    /// <summary>Prevents a flight from ending above a hole.</summary>
    public static void AddGap(SceneObject street)
    {
        foreach (var hole in GapLayout.Holes)
        {
            Add(street, TriggerType.FlyCanEndConstraint, hole - 10).FlyCanEnd = false;
            Add(street, TriggerType.FlyCanEndConstraint, hole + GapLayout.HoleLength + 2).FlyCanEnd = true;
        }
    }

    /// <summary>Closes the middle lane for running and flying, and moves a flying runner out of it.</summary>
    public static void AddFork(SceneObject street)
    {
        const float parting = 20;
        const float tall = 20;

        // A revive reopens all lanes, so the trigger extends over every position to which a revive can move the runner back.
        var lastRevivePosition = StreetDraft.Length - TalvoCharacterControl.MoveBackDistance;
        Add(street, TriggerType.LaneConstraint, parting, length: lastRevivePosition - parting).EnabledLanes = OuterLanes;
        Add(street, TriggerType.FlyConstraint, parting).FlyLanes = OuterLanes;
        RestrictToLane(ForceFlyLane(street, parting + 1, Lane.Left1, open: OuterLanes), lane: 0, tall);

        // A later take-off from the middle lane would fly into the divider.
        RestrictToLane(DisableGadget(street, parting, ForkLayout.DividerFrom), lane: 0, tall);

        // A support pigeon keeps to the middle lane, unless it is told to take the runner's branch.
        AddZone(street, "Support", z: 10, length: 1).Add<SupportTrigger>().FullFollow = true;
    }

    /// <summary>The zone is long enough to contain the point at which the boss spawns on the first road.</summary>
    public static void AddBossTrigger(SceneObject street, BossTrigger.BossStateTrigger state) =>
        AddZone(street, "Boss", z: 0, length: 20).Add<BossTrigger>().State = state;

    private static RoadTrigger ForceFlyLane(SceneObject street, float z, Lane lane, Lane open)
    {
        var swap = Add(street, TriggerType.FlyConstraint, z);
        (swap.FlyLanes, swap.ForceSwapFlyLane, swap.SwapFlyLane) = (open, true, lane);
        return swap;
    }

    /// <summary>Adds a trigger that covers the whole width and height of the street.</summary>
    public static RoadTrigger Add(SceneObject street, TriggerType type, float z, float length = 1)
    {
        var trigger = AddZone(street, $"{type}", z, length).Add<RoadTrigger>();
        trigger.Type = type;
        return trigger;
    }

    private static SceneObject AddZone(SceneObject street, string name, float z, float length)
    {
        var owner = new SceneObject(name, street.Transform);
        owner.Transform.LocalPosition = new(0, 0, z);
        var box = owner.Add<BoxCollider>();
        box.Size = new(40, 20, length);
        box.Center = new(0, 9, length / 2);
        return owner;
    }

    /// <summary>Restricts the trigger to one lane, up to a height.</summary>
    private static void RestrictToLane(RoadTrigger trigger, int lane, float top)
    {
        const float bottom = -1;
        var box = trigger.SceneObject.Get<BoxCollider>()!;
        box.Size = new(RoadLayout.LaneWidth, top - bottom, box.Size.Z);
        box.Center = new(lane * RoadLayout.LaneWidth, (top + bottom) / 2, box.Center.Z);
    }
}
