using Stage;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>What all controls share when they change lanes.</summary>
internal static class LaneChange
{
    private const float CatchUpSpeed = 3;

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

    /// <summary>In bends the lanes are not equally long, so that he is seen ahead of his place or behind it after a change. He makes up for it.</summary>
    public static float CatchUp(float offset, float deltaTime) => Geometry.MoveTowards(offset, 0, CatchUpSpeed * deltaTime);
}
