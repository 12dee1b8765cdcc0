using Talvo.Art.Lagoon;
using Talvo.Art.LaneObjects;
using Talvo.Art.Sky;
using Talvo.Art.Streets;
using Talvo.Content.Agents;
using Talvo.Content.Building;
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
        var skies = await content.Make("Painting skies", LagoonMoods.All, Moods.MakeSky);
        for (var mood = 0; mood < skies.Length; mood++)
        {
            var name = mood == 0 ? "scenes/Street" : $"scenes/Street{LagoonMoods.All[mood].Name}";
            content.Resources.Add(name, Build(streets, objects, agents, LagoonMoods.All[mood], skies[mood]));
        }
        content.Resources.Add("scenes/Boot", Build(streets, objects, agents, LagoonMoods.All[0], skies[0]));
    }

    private static SceneAsset Build(LagoonStreets streets, LaneObjects objects, AgentTemplates agents, Mood mood, Material sky)
    {
        var street = SceneObject.Template("Street");
        Place(streets.FarSet, street, Vector3.Zero);
        for (var piece = 0; piece < Pieces * 2; piece++)
        {
            var start = piece * StreetDraft.Length;
            Place(streets.Templates[piece % Pieces], street, new(0, 0, start));
            AddCourse(objects, street, start + 12);
        }

        var runner = AddRunner(Pieces * StreetDraft.Length);
        AddMood(runner, mood, sky);
        var agent = AgentBuilder.BuildRunner("Agent", agents.ForRuns, agents.Material, agents.RunnerAnimator);
        agent.Transform.SetParent(runner.Transform, false);
        agent.Add<StreetRunner>().View = runner.GetBelow<Camera>()!.Transform;
        var shadow = new SceneObject("Shadow", agent.Transform).Add<MeshRenderer>();
        shadow.SharedMesh = Softness.RoundShadow(1.25f, 0.85f, 0.55f).ToMesh("Runner shadow");
        shadow.SharedMaterial = objects.Materials.Shadow;
        return new() { Roots = [runner, street] };
    }

    /// <summary>Something for every move.</summary>
    private static void AddCourse(LaneObjects objects, SceneObject street, float z)
    {
        const float lane = 1.4f;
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
                    ("LO_Pigeon", -1, 46),
                ]
        )
            Place(objects[name], street, new(column * lane, 0, z + ahead));
        for (var coin = 0; coin < 8; coin++)
            Place(objects["LO_Coin"], street, new(-lane, 0, z - 3 + coin * 1.5f));
        for (var coin = 0; coin < 7; coin++)
            Place(objects["LO_Coin"], street, new(0, 1.3f * MathF.Sin(coin * MathF.PI / 6), z + 0.7f + coin * 1.1f));
    }

    /// <summary>On its way along the road. When all pieces have gone by once, it begins again.</summary>
    private static SceneObject AddRunner(float way)
    {
        var run = new AnimationClip
        {
            Name = "Run",
            Length = way / RunningSpeed,
            Loops = true,
        };
        run.Tracks.Add(ClipTrack.Position("", new(), new(), Curve.Linear((0, 0), (run.Length, way))));
        return AddCamera(run);
    }

    /// <summary>The camera of a run, which travels with the object that it is given.</summary>
    internal static SceneObject AddCamera(AnimationClip way)
    {
        var runner = SceneObject.Template("Runner");
        var camera = new SceneObject("Camera", runner.Transform).Add<Camera>();
        camera.Transform.LocalPosition = new(0, 3.35f, -5.7f);
        camera.Transform.LookAt(new(0, 1.15f, 6));
        camera.Far = SightLength;
        var player = runner.Add<ClipPlayer>();
        player.DefaultClip = way;
        player.PlaysWhenShown = true;
        return runner;
    }

    internal static void AddMood(SceneObject runner, Mood mood, Material sky)
    {
        var view = runner.Add<MoodView>();
        view.Sky = sky;
        view.Finish = new(Shaders.Final) { Name = "Finish" };
        (view.Fog, view.FogNear, view.FogFar) = (mood.Fog, mood.FogNear, mood.FogFar);
        (view.PictureContrast, view.PictureSaturation) = (mood.Contrast, mood.Saturation);
        (view.WaterDeep, view.WaterLight) = (mood.WaterDeep, mood.WaterLight);
        view.BendSwing = new(8, -10);
    }

    internal static SceneObject Place(SceneObject template, SceneObject parent, Vector3 place)
    {
        var copy = Objects.Copy(template, parent.Transform);
        copy.Transform.LocalPosition = place;
        return copy;
    }
}
