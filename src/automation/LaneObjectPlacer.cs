using System.Numerics;
using Stage;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Automation;

/// <summary>Sets up situations in a run for tests and screenshots, with the run's own lane object generator and pools.</summary>
internal static class LaneObjectPlacer
{
    /// <summary>Removes the lane objects from the roads laid so far, which reach 200 m or more ahead.</summary>
    public static void ClearLanes(this GameLogicBase run) => run._laneObjectGenerator.DeSpawnAllObjects();

    /// <summary>Rebuilds the track at a distance from the origin that a player reaches only after a long run, and moves the runner there.</summary>
    public static void MoveTrack(this GameLogicBase run, float distance)
    {
        run._world.SpawnStart(new(0, 0, distance), Quaternion.Identity, null, TalvoWorld.ClearedStart);
        run._character.ResetPosition();
    }

    /// <summary>Spawns a lane object ahead of the runner. It must be in a scheme of the run or be force-loaded.</summary>
    /// <param name="ahead">Metres along the lane.</param>
    /// <param name="speed">For moving obstacles; negative is towards the runner.</param>
    public static LaneObjectBase Place(
        this GameLogicBase run,
        string name,
        float ahead,
        Lane lane = Lane.Middle,
        float height = 0,
        float speed = 0
    )
    {
        var runner = run._character.PathTransform;
        PathTransform.GetRoadAtDistanceFrom(
            runner.Road,
            lane,
            runner.GetDistanceOnRoad() + ahead,
            out var road,
            out lane,
            out var distance
        );
        road!.RoadLogicInstance.GetLanePath(lane)!.GetPositionOnPath(distance, out var pose);
        pose.Position += Vector3.UnitY * height;

        List<LaneObjectBase> before = [];
        List<LaneObjectBase> after = [];
        run._laneObjectGenerator.OnUpdate(0);
        Objects.FindAll(before);
        var wasMirrored = road.MirrorLanes;
        road.MirrorLanes = false;
        LaneObjectScheme scheme = new(road.Type, [new(ID: 1, ParentID: 0, speed, StartMovingDistance: 40, name, pose)]);
        run._laneObjectGenerator.SpawnObjects(road, scheme, name, distance: 0, cleanStartSection: false, cleanstartRange: 0);
        road.MirrorLanes = wasMirrored;
        run._laneObjectGenerator.OnUpdate(0);
        Objects.FindAll(after);
        return after.Except(before).SingleOrDefault() ?? throw new ArgumentException($"The run cannot spawn '{name}' {ahead} m ahead.");
    }
}
