/*
 * Builds an endless run through the lagoon city, once for each mood. AddTo loads the shared
 * content and lets Build assemble a scene from three roots: the runner with the camera, the light
 * in its mood and the street. The runner moves by a looping clip over the first half of the
 * street; the second half repeats the first, so the jump back to the start is not seen. AddCamera
 * and Place are also open to other code in the assembly.
 */
using Talvo.Art.Lagoon;
using Talvo.Art.LaneObjects;
using Talvo.Art.Streets;
using Talvo.Content.Agents;
using Talvo.Content.Building;
using Talvo.Content.Cameras;
using Talvo.Content.Environments;
using Talvo.DevTools.Views;
using Talvo.Street;

namespace Talvo.Content.Scenes;

/// <summary>
/// The scene "Street", and one more for each other mood ("StreetNight"): all pieces of the lagoon city in a row, with
/// every lane object, seen as by a runner on his way.
/// </summary>
internal sealed class StreetScene : IContent
{
    /// <summary>
    /// Together with the length of the way this gives the duration of the clip, so a change alters
    /// the pace but not the distance.
    /// </summary>
    private const float RunningSpeed = 12;

    /// <summary>The first ones are straight.</summary>
    private const int Pieces = 4;

    /// <summary>Up to the landmarks: a run has no road beyond them.</summary>
    private const float SightLength = 143;

    public async Task AddTo(ContentBuilder content)
    {
        var streets = await content.Of<LagoonStreets>();
        var objects = await content.Of<LaneObjects>();
        var agents = await content.Of<AgentTemplates>();
        var cameras = await content.Of<GameCameras>();
        var moods = await content.Of<MoodSetters>();
        for (var mood = 0; mood < LagoonMoods.All.Count; mood++)
        {
            // The first mood keeps the plain name "Street"; the others append their own name to
            // it.
            var name = mood == 0 ? "Street" : $"Street{LagoonMoods.All[mood].Name}";
            content.Resources.Add($"scenes/{name}", Build(mood));
        }

        SceneAsset Build(int mood)
        {
            // Each scene gets its own copy of the light, since the mood is stored on it and would
            // otherwise be shared.
            var light = Objects.Copy(moods.Lagoon);
            light.Add<MoodView>().Mood = mood;
            var runner = AddRunner(Pieces * StreetDraft.Length, agents, objects);
            var camera = AddCamera(runner, cameras);
            // The target exists because AddRunner has already set it. Follow and LookAt must be
            // set here, as AddCamera leaves them open.
            camera.Follow = camera.LookAt = runner.GetBelow<StreetRunner>()!.Target;
            return new() { Roots = [runner, light, BuildStreet(streets, objects)] };
        }
    }

    private static SceneObject BuildStreet(LagoonStreets streets, LaneObjects objects)
    {
        var street = SceneObject.Template("Street");
        // Lays the pieces twice. At the end of the fourth piece the runner sees pieces 4 to 7,
        // which repeat 0 to 3 with the same objects, so starting again at 0 looks the same.
        for (var piece = 0; piece < Pieces * 2; piece++)
        {
            var start = piece * StreetDraft.Length;
            Place(streets.Templates[piece % Pieces], street, new(0, 0, start));
            // The course begins 12 into the piece, and its first coins lie 3 before that, at 9.
            AddCourse(objects, street, start + 12);
        }
        return street;
    }

    /// <summary>Something for every move.</summary>
    private static void AddCourse(LaneObjects objects, SceneObject street, float z)
    {
        const float lane = 1.4f;
        // Column is -1, 0 or 1 for left, middle and right, and ahead is the distance from z. The
        // ramp at 40 and the deck at 43.6 share the right lane and belong together, so move them
        // as a pair.
        foreach (
            var (name, column, ahead) in ((string, int, float)[])
                [
                    ("LO_JumpBarrier", 0, 4),
                    ("LO_CargoStack", 1, 10),
                    ("LO_SlideGate", -1, 12),
                    ("LO_Suitcase", 1, 0),
                    ("LO_SpeedUp", -1, 20),
                    ("LO_HalfGate", 0, 24),
                    ("LO_FruitCrates", 1, 30),
                    ("LO_Springboard", -1, 35),
                    ("LO_RampUp", 1, 40),
                    ("LO_CargoDeck", 1, 43.6f),
                    ("LO_PorterCart", 0, 44),
                    ("LO_PigeonDravel", -1, 46),
                ]
        )
            Place(objects[name], street, new(column * lane, 0, z + ahead));
        // Eight coins in the left lane from z - 3 to z + 7.5, which ends before the slide gate at
        // 12 in the same lane.
        for (var coin = 0; coin < 8; coin++)
            Place(objects["LO_Coin"], street, new(-lane, 0, z - 3 + coin * 1.5f));
        // An arc over the jump barrier: the sine rises from 0 to its peak at coin 3, which hangs
        // 1.3 high at z + 0.7 + 3.3 = z + 4, exactly where the barrier stands, and falls back to 0
        // at coin 6.
        for (var coin = 0; coin < 7; coin++)
            Place(objects["LO_Coin"], street, new(0, 1.3f * MathF.Sin(coin * MathF.PI / 6), z + 0.7f + coin * 1.1f));
    }

    /// <summary>When all pieces have gone by once, he begins again.</summary>
    private static SceneObject AddRunner(float way, AgentTemplates agents, LaneObjects objects)
    {
        var runner = SceneObject.Template("Runner");
        var run = new AnimationClip
        {
            Name = "Run",
            Length = way / RunningSpeed,
            Loops = true,
        };
        // Two keys with a straight line between them keep the speed constant up to the jump back.
        // The way must be a whole cycle of pieces, or the repeat would show.
        run.Tracks.Add(ClipTrack.Position("", new(), new(), Curve.Linear((0, 0), (run.Length, way))));
        var player = runner.Add<ClipPlayer>();
        player.DefaultClip = run;
        player.PlaysWhenShown = true;

        var agent = AgentBuilder.BuildRunner("Agent", agents.ForRuns, agents.Material, agents.RunnerAnimator);
        agent.Transform.SetParent(runner.Transform, false);
        // The target hangs under the runner next to the agent, so it travels along with the clip
        // but does not inherit the agent's own movement. The shadow below is a child of the agent
        // instead and goes where he goes.
        agent.Add<StreetRunner>().Target = new SceneObject("Target", runner.Transform).Transform;
        var shadow = new SceneObject("Shadow", agent.Transform).Add<MeshRenderer>();
        shadow.SharedMesh = Softness.RoundShadow(1.25f, 0.85f, 0.55f).ToMesh("Runner shadow");
        shadow.SharedMaterial = objects.Materials.Shadow;
        return runner;
    }

    /// <summary>
    /// Puts the camera and the virtual camera for runs under the runner and returns the latter. The
    /// sight length is set on the copy, so the template keeps its own far plane.
    /// </summary>
    internal static VirtualCamera AddCamera(SceneObject runner, GameCameras cameras)
    {
        Place(cameras.Camera, runner, Vector3.Zero);
        var camera = Place(cameras.ForRuns, runner, Vector3.Zero).Get<VirtualCamera>()!;
        camera.Far = SightLength;
        return camera;
    }

    internal static SceneObject Place(SceneObject template, SceneObject parent, Vector3 place)
    {
        var copy = Objects.Copy(template, parent.Transform);
        copy.Transform.LocalPosition = place;
        return copy;
    }
}
