using Talvo.Art.Streets;
using Talvo.Track;
using static Talvo.Track.RoadTrigger;

namespace Talvo.Content.Environments;

/// <summary>Adds road triggers to road templates.</summary>
internal static class RoadTriggers
{
    private const Lane OuterLanes = Lane.Left1 | Lane.Right1;

    public static void AddDanger(SceneObject street, RoadDanger danger)
    {
        var trigger = Add(street, TriggerType.Death, danger.From, length: danger.To - danger.From);
        trigger.EscapeLane = LaneEnumExtension.ParseLane(danger.EscapeLane);
        RestrictToLane(trigger, danger.Lane, danger.Top);
    }

    /// <summary>Lowers the flight height, for roads with arches.</summary>
    public static Action<SceneObject> FlyLow(float from, float? to = null) =>
        street =>
        {
            Add(street, TriggerType.FlyOffsetConstraint, from).FlyOffset = new(0, 2, 0);
            if (to is { } end)
                Add(street, TriggerType.FlyOffsetConstraint, end).ToDefaultOffset = true;
        };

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
        Add(street, TriggerType.LaneConstraint, parting).EnabledLanes = OuterLanes;
        Add(street, TriggerType.FlyConstraint, parting).FlyLanes = OuterLanes;
        var swap = Add(street, TriggerType.FlyConstraint, parting + 1);
        (swap.FlyLanes, swap.ForceSwapFlyLane, swap.SwapFlyLane) = (OuterLanes, true, Lane.Left1);
        RestrictToLane(swap, lane: 0, top: 20);
    }

    /// <summary>Adds a trigger that covers the whole width and height of the street.</summary>
    public static RoadTrigger Add(SceneObject street, TriggerType type, float z, float length = 1)
    {
        var owner = new SceneObject(type.ToString(), street.Transform);
        owner.Transform.LocalPosition = new(0, 0, z);
        var trigger = owner.Add<RoadTrigger>();
        trigger.Type = type;
        var box = owner.Add<BoxCollider>();
        box.IsTrigger = true;
        box.Size = new(40, 20, length);
        box.Center = new(0, 9, length / 2);
        return trigger;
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
