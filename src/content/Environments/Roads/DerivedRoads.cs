using Talvo.Art.Streets;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>Roads that need no model of their own: each is a copy of an environment's first road of another family.</summary>
internal static class DerivedRoads
{
    private static readonly (RoadFamily Family, RoadFamily Source)[] All =
    [
        (RoadFamilies.TunnelExit, RoadFamilies.Tunnel),
        (RoadFamilies.GadgetBriefing, RoadFamilies.Start),
        (RoadFamilies.GadgetPractice, RoadFamilies.Straight),
    ];

    public static IEnumerable<RoadFamily> FamiliesOf(EnvironmentDefinition environment) =>
        All.Where(copy => environment.Roads.Any(set => set.Family.Type == copy.Source.Type)).Select(copy => copy.Family);

    public static IEnumerable<SceneObject> Create(EnvironmentDefinition environment, SceneObject[] roads)
    {
        foreach (var (family, source) in All)
        {
            if (Array.Find(roads, road => road.Get<Road>()!.Type == source.Type) is not { } original)
                continue;
            var copy = Copy(original, $"{environment.Name}_{family.Type}", family);
            if (family == RoadFamilies.GadgetPractice)
                copy.Get<Road>()!.SetRoadLogic(CreateLanesToStartRoad());
            yield return copy;
        }
    }

    public static SceneObject Copy(SceneObject original, string name, RoadFamily family)
    {
        var copy = Objects.Instantiate(original);
        copy.Name = name;
        var road = copy.Get<Road>()!;
        (road.Type, road.MirrorLanes) = (family.Type, false);
        return copy;
    }

    /// <summary>The level's start road follows the tutorial, so the lanes continue across the part of its model that lies before it.</summary>
    private static RoadLogic CreateLanesToStartRoad()
    {
        var lanes = RoadFamilies.Straight.CreateLanes();
        var end = new SimpleTransform(new(0, 0, StreetDraft.Length - RoadLayout.StartRoadFrom), Quaternion.Identity);
        lanes.Paths[0].ControlPoints[^1] = lanes.ConnectionPoint.point = end;
        return lanes;
    }
}
