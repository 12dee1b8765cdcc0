/*
 * Prepares everything a whole run needs and gives derived tests the means to start and steer one.
 * The constructor passes balance rows and StreetContent's catalogs to the base, writes and loads
 * the asset bundle, binds the services and sets up the user with a character and a campaign level.
 * A test then calls StartRun, which builds the game logic with a HeadlessHud, moves on with RunTo
 * and reads Distance, Logic or Results. Logic is empty until StartRun has been called.
 */
using Korvat.Core;
using Korvat.ResourceManagement;
using Talvo.Ads;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Player;
using Talvo.Rendering;
using Talvo.Sounds;
using Talvo.Tests.App;
using Talvo.Timing;
using Talvo.Tutorials;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.RunLogic;

/// <summary>
/// Base class for tests of whole runs on <see cref="StreetContent"/>. The levels require 100, 200 and 300 m; the first has coins, the
/// second walls. The agent runs at 10 m/s.
/// </summary>
public abstract class StreetRunTest : AppTest
{
    /// <summary>
    /// LEVEL and SETTINGS are tokens the constructor replaces. Replace is case-sensitive, so
    /// "Level" and "levels" stay as they are, but no other text here may contain the tokens in
    /// capitals. The level name " Docks" differs from StreetContent's key "docks" in its space and
    /// capital, so finding that setup depends on both being evened out.
    /// </summary>
    private const string Rows = """
        {"Environment": {"kind": 22, "prototypes": [{"id": 22.1.1.1}]},
         "Ability": {"kind": 11, "prototypes": [
            {"id": 11.1.1.2}, {"id": 11.1.1.5, "multiplier": 1}, {"id": 11.2.1.1}, {"id": 11.2.1.3}, {"id": 11.2.1.4}, {"id": 11.3.1.1},
            {"id": 11.4.1.3}]},
         "PassiveAbility": {"kind": 1, "prototypes": [
            {"id": 1.1.1.1, "defaultvalue": 8, "refupgradeableability": 11.4.1.3, "refabilityref": 37.1.1.2}]},
         "PigeonSkin": {"kind": 37, "prototypes": [{"id": 37.1.1.2, "abilityvalue": 12}]},
         "GameMode": {"kind": 47, "prototypes": [{"id": 47.1.1.1}, {"id": 47.1.1.2}, {"id": 47.1.1.3}, {"id": 47.1.1.4}]},
         "ReviveItem": {"kind": 25},
         "Episode": {"kind": 41, "prototypes": [{"id": 41.3.1.1, "levels": [14.1.1.1, 14.1.1.2], "refenergy": 12.8.1.1, "maxenergy": 5}]},
         "Level": {"kind": 14, "prototypes": [{"id": 14.1.1.1, "set": 7, LEVEL}, {"id": 14.1.1.2, "set": 1, "levelnameid": " Docks", LEVEL}, {"id": 14.1.1.3, "set": 8, LEVEL}]},
         "General": {"kind": 27, "prototypes": [SETTINGS]}}
        """;

    /// <summary>
    /// Shared by the three levels, so they differ only in id, set and name.
    /// </summary>
    private const string Level = """
        "refenv": 22.1.1.1, "energy": 1, "startdifficulty": 1,
        "refobjective1type": 18.1.1.1, "objective1value1": 100, "objective1value2": 200, "objective1value3": 300
        """;

    protected StreetRunTest()
        : base(
            Rows.Replace("LEVEL", Level).Replace("SETTINGS", string.Join(',', Enum.GetValues<General>().Select(Write))),
            StreetContent.MakeCatalogs(Id("3.1.1.1"), Id("6.1.1.1"))
        )
    {
        var packed = LocalAssetBundleData.GetData(onStart: false);
        // The file must lie at the path of the catalog's entry before DownloadAsync runs below.
        // Index 0 is enough because StreetContent lists one bundle.
        StreetContent.Write(packed[0].FilePath);
        ServiceLocator.Bind(new AssetBundleService(new SceneObject("Loader").Add<Loader>()));
        ServiceLocator.Bind<AssetManager>(BindType.Lazy);
        ServiceLocator.Bind<AdService>(BindType.Lazy);
        ServiceLocator.Bind<QualityManager>(BindType.Lazy);
        ServiceLocator.Bind<ShaderCurve>(BindType.Lazy);
        ServiceLocator.Bind<TimeManager>(BindType.Lazy);
        ServiceLocator.Bind<TutorialService>(BindType.Lazy);
        // Bound as finished instances, since their fields have to be filled by hand.
        ServiceLocator.Bind(MakeSounds());
        ServiceLocator.Bind(MakeMusic());
        Finish(Service<AssetBundleService>().DownloadAsync(new(packed, false, false, false)));

        Service<UserService>().Init(1);
        Service<UserService>().InitInventory();
        // The id is the one passed to MakeCatalogs as the agent, so inventory, balance data and
        // prefab refer to the same character.
        Me.Settings.SelectedCharacter = Me.Inventory.GetCharaterSkin(Id("3.1.1.1"))!;
        // Takes the first level in sorted order, the one with coins.
        Mode = new(Balance.Episodes.SortedData[0], Balance.Levels.SortedData[0], LevelDifficulty.Normal);
    }

    protected static MyUserData Me => Service<UserService>().Me;
    protected GmCampaign Mode { get; }
    private protected GameLogicBase Logic { get; private set; } = null!;
    /// <summary>
    /// Filled by the listener from StartRun, one entry per end of a run, so a test can see whether
    /// and how often a run ended.
    /// </summary>
    private protected List<IGameResult?> Results { get; } = [];
    private protected float Distance => Logic._character.Distance;

    public override void Dispose()
    {
        // Logic is still null if a test never started a run, despite its type. It is destroyed
        // first, while the base has not yet torn down what it uses.
        Logic?.Destroy();
        base.Dispose();
    }

    private protected InGameData Build(ITutorialServiceIngame? tutorial = null) =>
        GameDataBuilder.GetBuilder().GameMode(Mode).Character(0).Build(tutorial);

    /// <summary>Gives the player a gadget, vehicle or passive ability.</summary>
    private protected static void Unlock(string id) => ((UpgradeableItem)Me.Inventory.GetItem(Id(id))!).SetUpgradeLevel(0);

    /// <summary>Builds and starts a run.</summary>
    private protected void StartRun(Action<InGameData>? change = null, ITutorialServiceIngame? tutorial = null)
    {
        var data = Build(tutorial);
        data.InGameControllerFactory = new HeadlessHudFactory();
        // Runs after the HUD factory is set, so a test can replace even that, and before the logic
        // is built from the data.
        change?.Invoke(data);
        Logic = new(data, new TalvoIngameConfig());
        Logic.Init();
        // Subscribed before Start, so that even a run ending at once is recorded.
        Logic.GameEndedEvent.AddListener(Results.Add);
        Finish(Logic.InitGui());
        Finish(Logic.Start());
    }

    private protected void RunTo(float distance)
    {
        // Checks after each frame, so the runner stops at or slightly past the distance; if it is
        // already there, no frame runs. The frame limit turns a blocked or ended run into a
        // failure with its position instead of an endless loop.
        for (var frame = 0; Distance < distance; frame++)
        {
            Assert.True(frame < 10000, $"The runner is stuck at {Distance}.");
            Run();
        }
    }

    /// <summary>Disables the speed-up and sets all other values to 1.</summary>
    private static string Write(General setting)
    {
        // Settings are chosen by the enum's name, so a new member gets a row with 1 unless its
        // name fits one of the two patterns.
        var value = $"{setting}" switch
        {
            var name when name.StartsWith("SpeedMultiplierTime") => 1000,
            var name when name.EndsWith("CharacterClassSpeed") => 0,
            _ => 1,
        };
        // With two dollar signs only doubled braces insert a value; the single ones remain as
        // JSON.
        return $$"""{"id": {{(uint)setting}}, "value": {{value}}, "intvalue": 1, "ref": 3.1.1.1}""";
    }

    private static SoundManager MakeSounds()
    {
        // Reflection gives every public field a snapshot, which works only while each of them can
        // hold one; SetValue throws otherwise. The fields are set on the template so that the
        // instance has them from the start.
        var sounds = SceneObject.Template("Sounds").Add<SoundManager>();
        foreach (var field in typeof(SoundManager).GetFields())
            field.SetValue(sounds, new MixerSnapshot());
        return Objects.Instantiate(sounds);
    }

    private static MusicManager MakeMusic()
    {
        var music = new SceneObject("Music").Add<MusicManager>();
        // Menu and game share one player, so the audio source assigned through the game's property
        // on the next line serves both.
        music.InMenuMusicPlayer = music.InGameMusicPlayer = music.SceneObject.Add<MusicPlayer>();
        music.InGameMusicPlayer.MainAudioSource = music.SceneObject.Add<AudioSource>();
        return music;
    }

    private sealed class Loader : Script;

    /// <summary>Creates a HUD without a view, since the test bundle contains none.</summary>
    private sealed class HeadlessHudFactory() : IngameControllerFactory(isTutorial: false)
    {
        public override IIngameController CreateController() => new HeadlessHud();
    }
}
