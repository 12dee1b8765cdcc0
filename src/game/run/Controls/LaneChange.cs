using Talvo.Track;

namespace Talvo.Character;

/// <summary>What all controls share when they change lanes.</summary>
internal static class LaneChange
{
    /// <summary>Whether there is another lane to go to, and it is open.</summary>
    public static bool IsPossible(IControl control, Lane lane, Lane enabledLanes) =>
        lane != control.PathTransform.Lane && enabledLanes.Contains(lane);

    /// <summary>The runner belongs to the new lane at once. He is seen where he was, and his local x is the way that lies before him.</summary>
    public static void Begin(IControl control, Lane lane)
    {
        var seenAt = control.CharacterTransform.Position;
        control.PathTransform.SwapLane(lane);
        control.PathTransform.RecalculateWorldPosition(true);
        control.CharacterTransform.Position = seenAt;
    }
}
