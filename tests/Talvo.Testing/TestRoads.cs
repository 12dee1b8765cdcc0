/*
 * Builds roads in code: MakeTemplate puts a RoadLogic with one straight path on a template object
 * and hands it to a new road, Make also initializes the road, and Join lines several up.
 */
using System.Numerics;
using Talvo.Track;
using Path = Talvo.Track.Path;

namespace Talvo.Testing;

/// <summary>Builds straight test roads.</summary>
internal static class TestRoads
{
    public const Lane ThreeLanes = Lane.Left1 | Lane.Middle | Lane.Right1;

    /// <summary>A prepared road at the origin.</summary>
    public static Road Make(float length, Lane lanes = ThreeLanes)
    {
        var road = MakeTemplate("Road", length, lanes);
        road.InitRoadLogic();
        return road;
    }

    public static Road MakeTemplate(string name, float length, Lane lanes = ThreeLanes) => MakeTemplate<Road>(name, length, lanes);

    public static T MakeTemplate<T>(string name, float length, Lane lanes = ThreeLanes)
        where T : Road, new()
    {
        var logic = SceneObject.Template(name + " lanes").Add<RoadLogic>();
        logic.EnabledLanes = lanes;
        logic.Paths = [Straight(length, lanes)];
        // The far end, where Join attaches the next road.
        logic.ConnectionPoint.point = SimpleTransform.Identity with { Position = new(0, 0, length) };
        var road = new SceneObject(name).Add<T>();
        road.SetRoadLogic(logic);
        return road;
    }

    /// <summary>Links and positions roads end to end.</summary>
    public static void Join(params ReadOnlySpan<Road> roads)
    {
        for (var i = 1; i < roads.Length; i++)
        {
            // Starts at the end of the road before, so positions build up in order: with the first
            // at the origin, lengths 10, 20 and 5 start at 0, 10 and 30. UpdatePosition follows
            // each move, because the next turn reads this road's connection point.
            roads[i].Transform.Position = roads[i - 1].RoadLogicInstance.GetConnectionPointAbsPosition().Position;
            roads[i].RoadLogicInstance.UpdatePosition();
            roads[i].parentRoad = roads[i - 1];
            roads[i - 1].childRoad = roads[i];
        }
    }

    public static void AddGround(Road road, float from, float to, float height)
    {
        var ground = new SceneObject("Ground", road.Transform) { Layer = Layers.Number("Road") }.Add<BoxCollider>();
        // The box is 1 high and its centre lies 0.5 below height, so its top is at height. From 10
        // to 30 it is centred at 20 and 20 long.
        ground.Center = new(0, height - 0.5f, (from + to) / 2);
        ground.Size = new(6, 1, to - from);
    }

    public static Path Straight(float length, Lane lanes) => new() { LanesToApplyPath = lanes, ControlPoints = [At(0), At(length)] };

    public static SimpleTransform At(float z, float x = 0) => new(new(x, 0, z), Quaternion.Identity);
}
