using Korvat.Core;
using Korvat.Json;
using Korvat.Utils;
using Stage;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Objectives;
using Talvo.Server;

namespace Talvo.Automation;

/// <summary>
/// Hosts the whole game for tests and benchmarks, with a temporary data folder, a server and virtual input. The owner starts the
/// <see cref="FrameLoop"/> with <see cref="Options"/>, calls <see cref="Boot"/> and runs the frames.
/// </summary>
internal sealed class GameDriver : IDisposable
{
    private static readonly DateTime StartTime = new(2025, 3, 4, 0, 0, 0, DateTimeKind.Utc);

    public GameDriver(PreparedPlayer player = PreparedPlayer.Trained)
    {
        Server = new(DataFolder, seed: 1);
        Server.PrepareNewPlayers(player);
        AutoPlay = new(Input);
    }

    public string DataFolder { get; } = Directory.CreateTempSubdirectory("talvo-game-").FullName;
    public EmbeddedServer Server { get; }
    public VirtualInput Input { get; } = new();
    public AutoPlayerInput AutoPlay { get; }

    public StageOptions Options =>
        new()
        {
            DataFolder = DataFolder,
            TestClock = StartTime,
            Input = AutoPlay,
        };

    public void Boot()
    {
        Framework.DefaultConfig = Server.ClientConfig;
        _ = Scenes.Load("Boot");
    }

    /// <summary>Releases the game's static state, as the end of the process would.</summary>
    public void Shutdown()
    {
        ServiceLocator.Flush();
        EventLocator.Destroy();
        Framework.DefaultConfig = JObject.Empty;
    }

    /// <summary>Completes when the game shows the hub, or a run.</summary>
    public Task WaitUntilIdle() => FreeRuns.WaitUntilIdle();

    /// <summary>
    /// Starts a run that bypasses the menus and the server: it costs no energy and its objectives do not end it. The game must be idle,
    /// and the caller destroys the run. Completes when the runner starts moving.
    /// </summary>
    /// <param name="seed">Seeds the track and everything on it.</param>
    /// <param name="change">Edits the run's data before the run is created.</param>
    /// <param name="mode">Defaults to the last level of the campaign.</param>
    public async Task<GameLogicBase> StartFreeRun(int seed, Action<InGameData>? change = null, GmBase? mode = null)
    {
        // Not awaited, so that a seeded run starts at the same point of a frame whether or not the hub was open.
        TaskRunner.Run(GameActions.LeaveHub(), continueOnCapturedContext: true);
        SharedRandom.Seed(seed);
        var data = GameDataBuilder.GetBuilder().GameMode(mode ?? LastCampaignLevel()).Character(0).Build(tutorialService: null);
        change?.Invoke(data);
        var run = new GameLogicBase(data, new TalvoIngameConfig());
        run.Init();
        EventLocator.Find<ObjectiveEvents>().LastObjectiveCompleted.RemoveAllListeners();
        await run.InitGui();
        await run.Start();
        return run;
    }

    public void Dispose()
    {
        Server.Dispose();
        Directory.Delete(DataFolder, recursive: true);
    }

    private static GmCampaign LastCampaignLevel()
    {
        var balance = ServiceLocator.Get<BalanceService>();
        var campaign = balance.Episodes.SortedData.First(episode => episode.IsCampaign());
        return new(campaign, balance.Levels[campaign.LevelReferences[^1]], LevelDifficulty.Normal);
    }
}
