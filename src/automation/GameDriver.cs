using Korvat.Core;
using Korvat.Json;
using Stage;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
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
        Prompts = new(AutoPlay, player);
    }

    public string DataFolder { get; } = Directory.CreateTempSubdirectory("talvo-game-").FullName;
    public EmbeddedServer Server { get; }
    public VirtualInput Input { get; } = new();
    public AutoPlayerInput AutoPlay { get; }
    public StartupPrompts Prompts { get; }
    public UnreliableConnection Connection { get; } = new();

    /// <summary>The URLs that the game has opened.</summary>
    public List<Uri> OpenedUrls { get; } = [];

    public bool IsDebugBuild { get; init; }

    /// <summary>The packed scene that starts the game.</summary>
    public string Scene { get; init; } = "Boot";

    public StageOptions Options =>
        new()
        {
            DataFolder = DataFolder,
            IsDebugBuild = IsDebugBuild,
            TestClock = StartTime,
            Input = Prompts,
            UrlHandler = OpenedUrls.Add,
        };

    public void Boot()
    {
        Framework.DefaultConfig = Server.ClientConfig;
        _ = Scenes.Load(Scene);
    }

    /// <summary>Releases the game's static state, as the end of the process would.</summary>
    public void Shutdown()
    {
        ServiceLocator.Flush();
        EventLocator.Destroy();
        Framework.DefaultConfig = JObject.Empty;
    }

    /// <summary>Completes when the game shows its menus, or a run.</summary>
    public Task WaitUntilIdle() => FreeRuns.WaitUntilIdle();

    /// <inheritdoc cref="FreeRuns.StartDetached"/>
    public Task<GameLogicBase> StartFreeRun(int seed, Action<InGameData>? change = null, GmBase? mode = null) =>
        FreeRuns.StartDetached(seed, change, mode);

    public void Dispose()
    {
        Connection.Dispose();
        Server.Dispose();
        Directory.Delete(DataFolder, recursive: true);
    }
}
