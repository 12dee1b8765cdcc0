/*
 * Builds the lane template of a straight road, where one path from the start to StreetDraft.Length
 * serves all three lanes and the connection point lies at its end.
 */
using Talvo.Art.Streets;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>The lanes of street pieces. Pieces whose lanes run alike share a template.</summary>
internal static class StreetLanes
{
    private const Lane AllThree = Lane.Left1 | Lane.Middle | Lane.Right1;

    public static RoadLogic MakeStraight()
    {
        var lanes = SceneObject.Template("Straight lanes").Add<RoadLogic>();
        lanes.EnabledLanes = AllThree;
        lanes.Paths = [new() { LanesToApplyPath = AllThree, ControlPoints = [At(0), At(StreetDraft.Length)] }];
        lanes.ConnectionPoint.point = At(StreetDraft.Length);
        return lanes;
    }

    /// <summary>
    /// Faces straight ahead, so the path has no turn at either end.
    /// </summary>
    private static SimpleTransform At(float z) => new(new(0, 0, z), Quaternion.Identity);
}
