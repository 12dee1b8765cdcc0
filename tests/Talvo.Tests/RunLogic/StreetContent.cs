/*
 * Supplies the data and assets for test runs on one short street, on foot or by car. MakeCatalogs
 * returns the databases, whose entries refer to assets only by name; Write builds the objects and
 * scheme texts under those names and stores them in a bundle file. The two halves must therefore
 * agree on names and on the bundle, and lane objects named in a scheme text need both an entry in
 * LaneObjectDataBase and an asset. The smaller methods build single entries for the catalogs or
 * single templates for the bundle.
 */
using Talvo.Cameras;
using Talvo.Data;
using Talvo.Data.General;
using Talvo.Definitions;
using Talvo.MoodSetting;
using Talvo.Rendering;
using Talvo.Track;
using EnvironmentDataBase = Talvo.Data.Environment.EnvironmentDataBase;

namespace Talvo.Tests.RunLogic;

/// <summary>
/// Catalogs and assets of a single street, also used for rides. Each 70 m road has three coins in the middle lane or, in another scheme
/// set, a wall at 50 m.
/// </summary>
internal static class StreetContent
{
    /// <summary>
    /// Ties the halves together: the bundle catalog, the asset references and the written bundle
    /// all use this name.
    /// </summary>
    public const string Bundle = "common";
    /// <summary>
    /// The road template, its schemes and the settings of both environments share this type;
    /// changing only one of them would leave the road without matching schemes.
    /// </summary>
    private const RoadType Street = RoadType.StraightNormal3Lanes;
    private const GameEnvironmentType DefaultEnvironment = GameEnvironmentType.Venice;
    private const GameEnvironmentType TutorialEnvironment = GameEnvironmentType.Washington;

    /// <summary>
    /// The ids come from the caller because the balance data must use the same ones. Nothing is
    /// loaded here, so the catalogs can be made before the bundle is written.
    /// </summary>
    public static DataAsset[] MakeCatalogs(uint agent, uint vehicle) =>
        [
            new LocalAssetBundleDataBase { Entries = [new() { Name = Bundle }] },
            new GeneralDataBase { Entries = [new()] },
            new GeneralAssetDataBase
            {
                Entries =
                [
                    new()
                    {
                        // Assets are shared where the difference does not matter: "View" also
                        // serves as the fly camera and the car's camera, and "Sky" is the pigeon's
                        // prefab too.
                        DefaultIngameCamera = Asset("Camera"),
                        Skydome = Asset("Sky"),
                        GeneralCamera = Asset("View"),
                        FlyCamera = Asset("View"),
                    },
                ],
            },
            new EnvironmentDataBase
            {
                Entries =
                [
                    new() { Type = DefaultEnvironment, MoodPrefab = Asset("Mood") },
                    new() { Type = TutorialEnvironment, MoodPrefab = Asset("Mood") },
                ],
            },
            new CharacterClassDataBase { Entries = [MakeClass()] },
            new CharacterDataBase
            {
                Entries =
                [
                    new()
                    {
                        // The id is also cast to the skin type. A C# enum accepts numbers without
                        // a named member, so the caller is free in its choice.
                        UniqueID = agent,
                        Type = (CharacterSkinType)agent,
                        Class = CharacterClassType.Normal,
                        MainPrefab = Asset("Agent"),
                    },
                ],
            },
            new VehicleDataBase
            {
                Entries =
                [
                    new()
                    {
                        UniqueID = vehicle,
                        Type = (VehicleType)vehicle,
                        Class = VehicleClassType.Car,
                        MainPrefab = Asset("Car"),
                        Camera = Asset("View"),
                    },
                ],
            },
            new VehicleClassDataBase
            {
                Entries =
                [
                    new()
                    {
                        // Twice the agent's speed of 10, so a ride can be told from a run by the
                        // distance covered in the same time.
                        Class = VehicleClassType.Car,
                        Environment = DefaultEnvironment,
                        Speed = 20,
                        SwipeSpeed = 18,
                    },
                ],
            },
            new LaneObjectDataBase { Entries = [new() { Prefab = Asset("LO_Coin") }, new() { Prefab = Asset("LO_Wall") }] },
            new RoadDataBase
            {
                Entries =
                [
                    new() { Prefab = Asset("Street"), Environment = DefaultEnvironment },
                    new() { Prefab = Asset("Street"), Environment = TutorialEnvironment },
                ],
            },
            new SchemeDataBase
            {
                Entries =
                [
                    MakeSet(SetType.Campaign, DefaultEnvironment, "Coins"),
                    MakeSet(SetType.Common, DefaultEnvironment, "Wall"),
                    MakeSet(SetType.Tutorial, TutorialEnvironment, "Wall"),
                    MakeSet(SetType.SpeedTest, DefaultEnvironment, "Coins", "Broken", "Unknown"),
                ],
            },
            new PigeonDataBase { Entries = [new() { Type = PigeonType.PigeonMurtle, Prefab = Asset("Sky") }] },
            new RoadTypeSettings
            {
                _environmentData =
                [
                    new() { environment = DefaultEnvironment, roadTypes = [new() { roadType = Street }] },
                    new() { environment = TutorialEnvironment, roadTypes = [new() { roadType = Street }] },
                ],
            },
            new LevelDataSet
            {
                EndlessSetups = { [DefaultEnvironment] = MakeTrack() },
                LevelSetups = { ["docks"] = MakeTrack() },
                Tutorial = MakeTrack(),
            },
        ];

    /// <summary>
    /// Collects the templates and texts under the names used by the catalogs and writes them to the
    /// given path. An asset added to a catalog needs a matching Add here.
    /// </summary>
    public static void Write(string file)
    {
        var bundle = new BundleWriter(Bundle);
        bundle.Add(MakeCamera());
        bundle.Add(SceneObject.Template("Sky").Add<Skydome>().SceneObject);
        bundle.Add(MakeVirtualCamera());
        bundle.Add(MakeMood());
        bundle.Add(MakeCharacter("Agent"));
        bundle.Add(MakeCharacter("Car"));
        // The type argument decides whether the object is collected or hit, and the layer goes
        // with it. The coin is a cube of 0.5 m, the wall one of 2 m.
        bundle.Add(MakeLaneObject<LaneObjectPickup>("LO_Coin", "Pickupable", 0.5f).SceneObject);
        bundle.Add(MakeLaneObject<LaneObjectObstacle>("LO_Wall", "LaneObject", 2).SceneObject);
        // One line per lane object, with five fields separated by bars. The third number of the
        // last field is the position along the road, so the coins lie at 20, 40 and 60 m, all
        // within the 70 m.
        bundle.Add(
            "Coins",
            new TextAsset(string.Join('\n', "1|0|0|LO_Coin|0;0;20;0;0;0;1", "2|0|0|LO_Coin|0;0;40;0;0;0;1", "3|0|0|LO_Coin|0;0;60;0;0;0;1"))
        );
        bundle.Add("Wall", new TextAsset("1|0|0|LO_Wall|0;0;50;0;0;0;1"));
        // LO_Ghost has neither a catalog entry nor an asset. Only the SpeedTest set lists this
        // scheme, so the campaign, common and tutorial sets are unaffected.
        bundle.Add("Unknown", new TextAsset("1|0|0|LO_Ghost|0;0;50;0;0;0;1"));
        // Has three of the five fields that the other schemes carry, to see how loading copes with
        // a text it cannot read in full. It too belongs to the SpeedTest set alone.
        bundle.Add("Broken", new TextAsset("1|0|0"));
        // The ground spans the same 0 to 70 m as the road; if one length changes, the other and
        // the scheme positions must follow.
        var road = TestRoads.MakeTemplate("Street", 70);
        road.Type = Street;
        TestRoads.AddGround(road, 0, 70, 0);
        bundle.Add(road.SceneObject);
        bundle.Write(file, new Dictionary<StageObject, string>());
        // The template must live until the bundle has been written from it.
        Objects.DestroyNow(road.SceneObject);
    }

    /// <summary>
    /// One name fills both the prefab ID and the display name, so it has to equal the template's or
    /// text's name in Write.
    /// </summary>
    private static AssetData Asset(string name) =>
        new()
        {
            PrefabID = name,
            Name = name,
            AssetBundleName = Bundle,
        };

    /// <summary>
    /// Makes one scheme per text name: the SpeedTest call with "Coins", "Broken" and "Unknown"
    /// gives three schemes, all for the same road type and environment.
    /// </summary>
    private static SetData MakeSet(SetType set, GameEnvironmentType environment, params string[] texts) =>
        new()
        {
            Set = set,
            Schemes = Array.ConvertAll(
                texts,
                text => new SchemeData
                {
                    SchemeText = Asset(text),
                    RoadType = Street,
                    EnvironmentType = environment,
                }
            ),
        };

    /// <summary>
    /// Nests a single hand-made segment in a part, and that part in a kind of part. The loop lists
    /// hold just one element each, so there is no choice that could make runs differ. Every call
    /// builds new objects, so the endless, level and tutorial setups share none.
    /// </summary>
    private static TalvoLevelSetup MakeTrack()
    {
        var any = new TalvoSegmentSetup
        {
            _manual = true,
            _manualSegmentSetup = new(100, [], false, 0, [], []),
            OverrideSpawnChance = false,
        };
        var part = new TalvoLevelPartSetup
        {
            _manual = true,
            _levePartManualSetup = new() { _loopSegments = [any] },
        };
        var ride = new TalvoLevelPartKindSetup
        {
            _manual = true,
            _levelPartKindSetupManual = new() { _loopParts = [part] },
        };
        // The ride loops over the same part as the run on foot, so changing that part changes
        // both.
        return new() { MainPart = part, SubEnvironmentSetup = { [SubEnvironment.VehicleMode] = ride } };
    }

    /// <summary>
    /// At speed 10 a second of running is 10 m, which the distances in run tests build on. The jump
    /// curve climbs from 0 to its peak of 1 at 0.45, is back at 0 by 0.9 and ends at -0.6, below
    /// the height it started from.
    /// </summary>
    private static CharacterClassData MakeClass() =>
        new()
        {
            Type = CharacterClassType.Normal,
            Speed = 10,
            JumpHeight = 1.7f,
            JumpDistance = 8,
            SwipeSpeed = 18,
            SlideDistance = 8,
            FallingSpeed = 12,
            JumpCurve = Curve.Smooth((0, 0), (0.45f, 1), (0.9f, 0), (1, -0.6f)),
        };

    private static SceneObject MakeCamera()
    {
        var camera = SceneObject.Template("Camera");
        camera.Add<Camera>();
        camera.Add<CameraRig>();
        return camera;
    }

    /// <summary>A virtual camera whose victory move takes half a second.</summary>
    private static SceneObject MakeVirtualCamera()
    {
        var end = new AnimatorState
        {
            Name = "End",
            Clip = new() { Name = "End", Length = 0.5f },
            Behaviours = { new ResetCameraEndGame() },
        };
        // An exit time of 1 stands for one full pass of the clip, so the state returns to Idle
        // after 0.5 s.
        end.Transitions.Add(new() { To = "Idle", ExitTime = 1 });
        var layer = new AnimatorLayer
        {
            DefaultState = "Idle",
            States =
            {
                new() { Name = "Idle" },
                end,
            },
        };
        // Index 0 is Idle; a state put before it in the list would receive this transition
        // instead. The condition names the parameter "End", which the controller below must
        // declare.
        layer.States[0].Transitions.Add(new() { To = "End", When = { ("End", Comparison.Set, 0) } });
        var view = SceneObject.Template("View");
        view.Add<VirtualCamera>();
        view.Add<VirtualCameraBinder>();
        view.Add<CameraEventNode>();
        // Only "End" drives a transition here. The other two parameters are declared without any
        // effect on the states.
        view.Add<Animator>().Controller = new()
        {
            Parameters =
            {
                new("CameraAnimStateId", ParameterKind.Int),
                new("End", ParameterKind.Bool),
                new("EndGame", ParameterKind.Bool),
            },
            Layers = { layer },
        };
        return view;
    }

    private static SceneObject MakeMood()
    {
        var mood = SceneObject.Template("Mood");
        mood.Add<EnvironmentMoodSetter>().presets = [new()];
        return mood;
    }

    private static SceneObject MakeCharacter(string name)
    {
        var character = SceneObject.Template(name);
        // The animator gets no controller, so agent and car have the component but no states to
        // play.
        character.Add<Animator>();
        return character;
    }

    /// <summary>A box-shaped lane object on the ground.</summary>
    private static T MakeLaneObject<T>(string name, string layer, float size)
        where T : LaneObjectBase, new()
    {
        var template = SceneObject.Template(name);
        template.Layer = Layers.Number(layer);
        // The centre is raised by half the size so that the box stands on the ground: a size of 2
        // puts it at height 1, reaching from 0 to 2.
        var box = template.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, size / 2, 0), new(size));
        // The constructor attaches the child to the template, so the discarded result still lives
        // on as part of it.
        _ = new SceneObject("root", template.Transform);
        // Added last, when layer, collider and child are already in place.
        return template.Add<T>();
    }
}
