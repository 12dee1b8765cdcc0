using System.Numerics;
using Stage;

namespace Talvo.Track;

/// <summary>
/// Samples one road at a time at an increasing distance. At the road's end, the <see cref="EndOfRoad"/> listener calls <see
/// cref="JumpToNextRoad"/> and restarts the distance.
/// </summary>
public class PathMover
{
    private Road? _actualRoad;
    private int _cachedControlPointIDX;
    private float _cachedSumDistance;

    /// <summary>Carries the road and the distance past its end.</summary>
    public event Action<Road, float>? EndOfRoad;
    public event Action<Road?>? OnNewRoadEntered;

    public Road? ActualRoad => _actualRoad;

    public void Init(Road road)
    {
        _actualRoad = road;
        OnNewRoadEntered?.Invoke(road);
    }

    public void ResetCache()
    {
        _cachedControlPointIDX = 0;
        _cachedSumDistance = 0;
    }

    public void JumpToNextRoad()
    {
        _actualRoad = _actualRoad?.childRoad;
        ResetCache();
    }

    /// <summary>Leaves the pose unchanged if the distance is past the road's end.</summary>
    public void CalculateSimpleTransformForRoad(
        Lane lane,
        bool enableLanePositioning,
        float distanceFromStartPoint,
        ref SimpleTransform pathTransform
    )
    {
        if (!_actualRoad.Exists() || !_actualRoad.RoadLogicInstance.Exists())
            return;
        var logic = _actualRoad.RoadLogicInstance;
        if (logic.GetLanePath(lane) is not { } path)
            return;
        var sumDistance = _cachedSumDistance;
        for (var j = _cachedControlPointIDX; j < path.ControlPoints.Length - 1; j++)
        {
            var from = path.ControlPoints[j].RelativeTo(_actualRoad.Transform);
            var to = path.ControlPoints[j + 1].RelativeTo(_actualRoad.Transform);
            var length = Vector3.Distance(from.Position, to.Position);
            if (distanceFromStartPoint < sumDistance + length)
            {
                _cachedControlPointIDX = j;
                _cachedSumDistance = sumDistance;
                pathTransform = Path.Blend(from, to, (distanceFromStartPoint - sumDistance) / length);
                if (enableLanePositioning)
                    pathTransform = logic.GetLaneOffset(lane).RelativeTo(pathTransform);
                return;
            }
            sumDistance += length;
        }
        EndOfRoad?.Invoke(_actualRoad, distanceFromStartPoint - sumDistance);
        OnNewRoadEntered?.Invoke(_actualRoad);
    }
}
