using Stage;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Lane-change logic shared by all controls.</summary>
internal static class LaneChange
{
    private const float CatchUpSpeed = 3;

    /// <summary>Whether the lane differs from the current one and is enabled.</summary>
    public static bool IsPossible(IControl control, Lane lane, Lane enabledLanes) =>
        lane != control.PathTransform.Lane && enabledLanes.Contains(lane);

    /// <summary>
    /// Moves the track position to the new lane at once while the model keeps its world position, so its local x is the distance still to
    /// cover.
    /// </summary>
    public static void Begin(IControl control, Lane lane)
    {
        var modelPosition = control.CharacterTransform.Position;
        control.PathTransform.SwapLane(lane);
        control.PathTransform.RecalculateWorldPosition(true);
        control.CharacterTransform.Position = modelPosition;
    }

    /// <summary>
    /// Moves the forward offset back to zero. Lanes differ in length in bends, so a lane change leaves the model ahead of or behind its
    /// track position.
    /// </summary>
    public static float CatchUp(float offset, float deltaTime) => Geometry.MoveTowards(offset, 0, CatchUpSpeed * deltaTime);
}
