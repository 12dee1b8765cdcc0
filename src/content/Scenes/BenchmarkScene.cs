/*
 * Builds the scene that the benchmark flies through and adds it to the bundle of the first
 * environment. AddTo waits for the assets of other providers, lays four roads end to end and has
 * AddRows place one group of obstacles and coins per obstacle set. The camera carries the flight
 * clip, the BenchmarkManager and the runner, so the runner travels along with it.
 */
using Talvo.Art.Streets;
using Talvo.Content.Agents;
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.Content.Environments;
using Talvo.MoodSetting;
using Talvo.Rendering;

namespace Talvo.Content.Scenes;

/// <summary>The device benchmark's scene: a flight through the lagoon city that draws about as much as a run does.</summary>
internal sealed class BenchmarkScene : IContentProvider
{
    private const int Roads = 4;
    private const float FlightSeconds = 10;
    /// <summary>
    /// 120 units in 10 seconds make 12 units per second, so with rows 14 units apart the flight
    /// passes one about every 1.2 seconds.
    /// </summary>
    private const float FlightLength = 120;
    private const float RowSpacing = 14;

    private static readonly string[][] ObstacleSets =
    [
        ["LO_JumpBarrier", "LO_CargoStack", "LO_SlideGate"],
        ["LO_FruitCrates", "LO_StonePillar", "LO_HalfGate"],
    ];

    public async Task AddTo(ContentBuilder content)
    {
        // Roads, moods and bundle all come from the first environment, so a new order of
        // environments changes the scene. It needs at least four roads.
        var lagoon = (await content.Of<EnvironmentAssets>()).All[0];
        var objects = await content.Of<LaneObjects>();
        var street = SceneObject.Template("Street");
        for (var road = 0; road < Roads; road++)
            PreviewScenes.Instantiate(lagoon.Roads[road], street, new(0, 0, road * StreetDraft.Length));
        street.Add<BMObjectSwitch>().Props = [.. ObstacleSets.Select(names => AddRows(street, objects, names))];

        var moods = Objects.Instantiate(lagoon.MoodSetter);
        var camera = CreateCamera(await content.Of<GameCameras>());
        camera.Add<BenchmarkManager>().MoodSetter = moods.Get<EnvironmentMoodSetter>()!;
        AddRunner(camera, await content.Of<AgentTemplates>());
        // The camera comes first, because the roads register with the shadow map manager that it creates.
        content
            .Bundle(lagoon.Environment.Bundle)
            .Add($"scenes/{BenchmarkManager.SceneName}", new SceneAsset { Roots = { camera, moods, street } });
    }

    /// <summary>Adds rows of two obstacles, with a line of coins in the free lane.</summary>
    private static SceneObject AddRows(SceneObject street, LaneObjects objects, string[] obstacles)
    {
        const int coinsPerRow = 5;
        var rows = new SceneObject("Lane objects", street.Transform);
        // Starts at 1 to keep the first 14 units free of obstacles and coins.
        for (var row = 1; row * RowSpacing < Roads * StreetDraft.Length; row++)
        {
            // The same sum picks the model and, modulo 3, the lane, so in a set of three names
            // each name keeps its lane. Row 1 puts names 1 and 2 in the middle and right lanes and
            // coins in the left; row 2 puts names 2 and 0 right and left, with coins in the
            // middle.
            for (var lane = 0; lane < 2; lane++)
                Shadowmaps.AddSetter(AddModel(obstacles[(row + lane) % obstacles.Length], row + lane, row * RowSpacing), isMoving: false);
            for (var coin = 0; coin < coinsPerRow; coin++)
                AddModel("LO_Coin", row + 2, row * RowSpacing + coin * 1.5f);
        }
        return rows;

        SceneObject AddModel(string name, int lane, float z) =>
            PreviewScenes.Instantiate(
                objects[name].Transform.GetChild("root")!.SceneObject,
                rows,
                new((lane % 3 - 1) * RoadLayout.LaneWidth, 0, z)
            );
    }

    private static SceneObject CreateCamera(GameCameras cameras)
    {
        var camera = Objects.Instantiate(cameras.Camera);
        camera.Transform.LocalEulerAngles = new(10, 0, 0);
        var flight = ClipTrack.Position("", new(), Curve.Linear((0, 3.35f)), Curve.Linear((0, 0), (FlightSeconds, FlightLength)));
        camera
            .Add<ClipPlayer>()
            .Add(
                new()
                {
                    Name = BenchmarkManager.CameraClip,
                    Length = FlightSeconds,
                    Tracks = { flight },
                }
            );
        return camera;
    }

    private static void AddRunner(SceneObject camera, AgentTemplates agents)
    {
        var runner = new SceneObject("Runner", camera.Transform);
        // The offset lies in the camera's tilted frame, so changing the camera's pitch or height
        // also shifts the runner against the road.
        runner.Transform.LocalPosition = new(0, -2.2f, 6.2f);
        AgentBuilder.AddBody(runner.Transform, agents.RunMesh, agents.Material);
        Shadowmaps.AddSetter(runner, isMoving: true);
        runner.Add<BMShadowmapSet>();
    }
}
