/*
 * Derives the tutorial and boss fight roads by cloning roads that an environment already has. Two
 * tables pair each new family with its source, and CopiesIn picks the pairs that apply to an
 * environment. FamiliesOf tells which families can be derived, and Create makes the copies from
 * the finished roads.
 */
using Talvo.Art.Streets;
using Talvo.Content.Catalogs;
using Talvo.Track;

namespace Talvo.Content.Environments;

/// <summary>Roads that need no model of their own: each is a copy of an environment's first road of another family.</summary>
internal static class DerivedRoads
{
    private static readonly (RoadFamily Family, RoadFamily Source)[] All =
    [
        (RoadFamilies.GadgetBriefing, RoadFamilies.Start),
        (RoadFamilies.GadgetPractice, RoadFamilies.Straight),
    ];

    private static readonly (RoadFamily Family, RoadFamily Source)[] OfBossFight =
    [
        (RoadFamilies.BossIdle, RoadFamilies.Start),
        (RoadFamilies.BossPrimary, RoadFamilies.Straight),
        (RoadFamilies.BossSecondary, RoadFamilies.OpenSky),
    ];

    /// <summary>
    /// Matches sources by road type, as Create does, so both agree as long as the roads passed to
    /// Create come from environment.Roads.
    /// </summary>
    public static IEnumerable<RoadFamily> FamiliesOf(EnvironmentDefinition environment) =>
        CopiesIn(environment).Where(copy => environment.Roads.Any(set => set.Family.Type == copy.Source.Type)).Select(copy => copy.Family);

    /// <summary>
    /// Runs lazily: the clones are made during enumeration, and a second enumeration would make
    /// them again.
    /// </summary>
    public static IEnumerable<SceneObject> Create(EnvironmentDefinition environment, SceneObject[] roads)
    {
        foreach (var (family, source) in CopiesIn(environment))
        {
            // The first road of the source type wins; without one, the family is left out.
            if (Array.Find(roads, road => road.Get<Road>()!.Type == source.Type) is not { } original)
                continue;
            var copy = Copy(original, $"{environment.Name}_{family.Type}", family);
            if (family == RoadFamilies.GadgetPractice)
                copy.Get<Road>()!.SetRoadLogic(CreateLanesToStartRoad());
            // Boss fight families must define Equip, as it is called here without a null check.
            if (OfBossFight.Contains((family, source)))
                family.Equip!(copy);
            yield return copy;
        }
    }

    public static SceneObject Copy(SceneObject original, string name, RoadFamily family)
    {
        var copy = Objects.Instantiate(original);
        copy.Name = name;
        var road = copy.Get<Road>()!;
        (road.Type, road.MirrorLanes, road.CanStartBossFight) = (family.Type, false, false);
        return copy;
    }

    /// <summary>
    /// The boss arena gets up to five copies, other environments up to two.
    /// </summary>
    private static (RoadFamily Family, RoadFamily Source)[] CopiesIn(EnvironmentDefinition environment) =>
        environment.Type == BossCatalog.Arena ? [.. All, .. OfBossFight] : All;

    /// <summary>
    /// The level's start road follows the tutorial, so the lanes continue across the part of its model that lies before it.
    /// </summary>
    private static RoadLogic CreateLanesToStartRoad()
    {
        var lanes = RoadFamilies.Straight.CreateLanes();
        var end = new SimpleTransform(new(0, 0, StreetDraft.Length - RoadLayout.StartRoadFrom), Quaternion.Identity);
        // The path's last control point and the connection point move together, so that the lane
        // ends exactly where the next road attaches.
        lanes.Paths[0].ControlPoints[^1] = lanes.ConnectionPoint.point = end;
        return lanes;
    }
}
