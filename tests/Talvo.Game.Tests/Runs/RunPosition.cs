/*
 * Builds one line of text from the runner's distance, road and lane and the obstacles close by,
 * ordered from back to front.
 */
using System.Numerics;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Game.Tests.Runs;

/// <summary>Describes where a run has ended, for failure messages.</summary>
internal static class RunPosition
{
    public static string Describe(GameLogicBase run)
    {
        var runner = run._character;
        var position = runner.PathTransform;
        return $"{runner.Distance:0} m, {position.Road!.Name} at {position.GetDistanceOnRoad():0.0} m, {position.Lane}, "
            + $"among {ObstaclesAround(runner.transform.Position)}";
    }

    private static string ObstaclesAround(Vector3 runner)
    {
        List<LaneObjectObstacle> obstacles = [];
        Objects.FindAll(obstacles);
        return string.Join(
            ' ',
            obstacles
                .Select(obstacle => (obstacle.Name, Offset: obstacle.Transform.Position - runner))
                .Where(obstacle => obstacle.Offset.Z is > -25 and < 5)
                .OrderBy(obstacle => obstacle.Offset.Z)
                .Select(obstacle => $"{obstacle.Name.Replace("(Clone)", "")}({obstacle.Offset.X:0},{obstacle.Offset.Z:0})")
        );
    }
}
