/*
 * Turns authored paths, which may cover several lanes, into one shifted path per covered lane,
 * then places camera triggers on the curves. Init runs the steps in a fixed order and replaces
 * Paths, so references to the authored paths go stale. It also caches the road's pose, which the
 * world-space queries of the class need.
 */
using System.Numerics;
using Stage;
using Talvo.Cameras;

namespace Talvo.Track;

/// <content>One-time preparation, shared by all copies of a road.</content>
public partial class RoadLogic
{
    private const float TriggerHeight = 2.5f;

    [Authored]
    private bool _isInited;

    public void Init()
    {
        // A second run would add the lane offset again, because the control points in Paths are
        // already shifted.
        if (_isInited)
            return;
        _isInited = true;
        UpdatePosition();
        foreach (var path in Paths)
            if (path.IsCurve)
                path.ProcessControlePoints();
        MovePathsToLane();
        // Runs after the lane shift because moving points sideways in a bend changes the distances
        // between them.
        foreach (var path in Paths)
        {
            path.InitDistanceCache();
            if (path.IsCurve)
                CreateCameraEventTriggers(path);
        }
    }

    /// <summary>Gives each lane its own path. If two paths cover a lane, the first is used.</summary>
    private void MovePathsToLane()
    {
        var paths = new List<Path>();
        foreach (var path in Paths)
        foreach (var lane in allLanes)
        {
            // GetLanePath returns the first match, so a later path for the same lane is skipped,
            // and a path that wins no lane drops out of Paths.
            if (GetLanePath(lane) != path)
                continue;
            var copy = path.Copy();
            copy.LanesToApplyPath = lane;
            // The offset is turned with each point, so it stays sideways in a bend: with LaneSize
            // 1.4 and a lane value of -1, an unrotated point moves -1.4 in X, while one turned 90
            // degrees about Y moves along Z.
            for (var i = 0; i < copy.ControlPoints.Length; i++)
                copy.ControlPoints[i].Position += Vector3.Transform(GetLaneOffset(lane).Position, copy.ControlPoints[i].Rotation);
            paths.Add(copy);
        }
        Paths = [.. paths];
    }

    /// <summary>Creates the camera triggers at the start, middle and end of a turn.</summary>
    private void CreateCameraEventTriggers(Path path)
    {
        // A lane value of 0 counts as positive, so its triggers are placed on the +X side.
        var side = path.LanesToApplyPath.ToInt() < 0 ? -1 : 1;
        var firstSegmentPoint = path.SegmentPoints.Length > 0 ? path.SegmentPoints[0] : 0;

        var start = Add("start", CameraEventNode.ECharacterAction.TurnStart, length: 5);
        start.LocalPosition = path.originalControlePoints![firstSegmentPoint].Position + new Vector3(side * LaneSize, TriggerHeight, 2.5f);
        var mid = Add("mid", CameraEventNode.ECharacterAction.TurnMid);
        mid.LocalPosition = path.ControlPoints[path.ControlPoints.Length / 2].Position + new Vector3(side * LaneSize, TriggerHeight, 0);
        mid.Rotation = Quaternion.Identity;
        var end = Add("end", CameraEventNode.ECharacterAction.TurnEnd);
        end.LocalPosition = path.GetLastControlPoint().Position + new Vector3(side, TriggerHeight, 0);
        end.Rotation = Quaternion.Identity;

        Transform Add(string name, CameraEventNode.ECharacterAction action, float length = 1)
        {
            var trigger = new SceneObject(name, Transform);
            trigger.Transform.LocalScale = new(1, 10, length);
            trigger.Add<BoxCollider>();
            trigger.Add<CameraEventTrigger>().CharacterActionEvent = action;
            return trigger.Transform;
        }
    }
}
