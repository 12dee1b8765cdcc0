/*
 * Shows for each environment how its roads join their neighbours, as one tour per environment.
 * AddTo gives each road a stretch of its own along z; Place puts a fitting neighbour before it and
 * at its exits and adds the camera poses to the shared list of views. NeighbourOf picks that
 * neighbour by road type, and ExitsOf reads from the lane data where the road ends.
 */
using Talvo.Art.Streets;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Content.Levels;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Scenes;

/// <summary>
/// The preview scenes "LagoonRoads", "CapitalRoads" and "JungleRoads": every road between two neighbours, from its start and its middle.
/// </summary>
internal sealed class RoadScene : IContentProvider
{
    /// <summary>
    /// A road of one length with neighbours on both ends takes up three lengths, so four leave a
    /// gap of one before the next group.
    /// </summary>
    private const float Spacing = 4 * StreetDraft.Length;
    private const float SecondsPerView = 0.2f;
    /// <summary>
    /// Distances along the lane path at which the camera stops.
    /// </summary>
    private static readonly float[] Stops = [2, 28];

    public async Task AddTo(ContentBuilder content)
    {
        foreach (var (environment, streets, _, moodSetter) in (await content.Of<EnvironmentAssets>()).All)
        {
            var roads = SceneObject.Template($"{environment.Name}Roads");
            var views = new List<SimpleTransform>();
            for (var i = 0; i < streets.Length; i++)
                Place(streets[i], roads, new(0, 0, i * Spacing), NeighbourOf(streets[i], streets), views);
            await content.AddTour(roads.Name, moodSetter, roads, views, SecondsPerView);
        }
    }

    private static void Place(SceneObject road, SceneObject roads, Vector3 start, SceneObject neighbour, List<SimpleTransform> views)
    {
        // The lane paths and connections below are read from this result, so the road must have a
        // Road component with its logic set.
        var lanes = Schemes.Prepare(road.Get<Road>()!._roadLogic!);
        PreviewScenes.Instantiate(neighbour, roads, start - new Vector3(0, 0, StreetDraft.Length));
        PreviewScenes.Instantiate(road, roads, start);
        foreach (var exit in ExitsOf(lanes))
            PreviewScenes.Instantiate(neighbour, roads, start + exit);
        foreach (var view in Stops)
            if (lanes.GetLanePath(lanes.UseLaneConnection ? Lane.Left1 : Lane.Middle)!.GetPositionOnPath(view, out var place))
                views.Add(place with { Position = place.Position + start });
    }

    /// <summary>Subway and car roads only connect to roads of their own kind.</summary>
    private static SceneObject NeighbourOf(SceneObject road, SceneObject[] all)
    {
        var type = road.Get<Road>()!.Type;
        var wanted = type switch
        {
            RoadType.Subway => RoadType.Subway,
            RoadType.CarRoad or RoadType.CarTurn => RoadType.CarRoad,
            _ => RoadType.StraightNormal3Lanes,
        };
        // Takes the first match, which can be the road itself, and throws if the environment has
        // no road of the wanted type. A CarTurn, for example, needs a CarRoad in the list.
        return all.First(other => other.Get<Road>()!.Type == wanted);
    }

    /// <summary>
    /// Yields positions relative to the road: the end of the path of each connected lane, or the
    /// single connection point if the road has no lane connections.
    /// </summary>
    private static IEnumerable<Vector3> ExitsOf(RoadLogic lanes) =>
        lanes.UseLaneConnection
            ? lanes.LaneConnections.Select(connection => lanes.GetLanePath(connection.From)!.GetLastControlPoint().Position)
            : [lanes.ConnectionPoint.point.Position];
}
