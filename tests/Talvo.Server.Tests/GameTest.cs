using Korvat.Core;
using Stage;
using Stage.Tests;
using Talvo.DevTools.Playing;
using Talvo.Events;
using Talvo.GUI.Plain;

namespace Talvo.Server.Tests;

/// <summary>The base of tests in which the whole game plays on the server, without a window. Its clock goes with the frames.</summary>
public abstract class GameTest : StageTest
{
    private static readonly string Folder = Path.Combine(Path.GetTempPath(), $"game-{Guid.NewGuid()}");
    private static readonly Hands Player = new();
    private static readonly AutomaticHands Automatic = new(Player);

    private GameServer _server = Serve();

    protected GameTest()
        : base(Options) => Open();

    private static StageOptions Options =>
        new()
        {
            DataFolder = Folder,
            TestClock = new(2025, 3, 4),
            Input = Automatic,
        };

    public override void Dispose()
    {
        Autoplay = false;
        Close();
        Assert.Empty(TakeErrors());
        base.Dispose();
        _server.Dispose();
        Framework.DefaultConfig = JObject.Empty;
        Directory.Delete(Folder, recursive: true);
    }

    /// <summary>The program ends and begins anew, with all that it has kept.</summary>
    protected void StartAgain()
    {
        Close();
        FrameLoop.Stop();
        FrameLoop.Start(Options);
        Open();
    }

    protected static bool HasFocus
    {
        set => Player.HasFocus = value;
    }

    /// <summary>An automatic player steers through the runs that the game begins.</summary>
    protected static bool Autoplay
    {
        set => Automatic.IsPlaying = value;
    }

    protected void StopServer() => _server.Dispose();

    /// <summary>Requests that found no server leave errors behind, some of them only when memory is cleared up.</summary>
    protected void TakeLostRequests()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Assert.NotEmpty(TakeErrors());
    }

    protected void BringServerBack() => _server = Serve(_server.Port);

    protected static void LeaveWindow(int seconds)
    {
        HasFocus = false;
        Run();
        Run(1, seconds);
        HasFocus = true;
        Run();
    }

    protected static void Press(KeyCode key)
    {
        Player.Keys.Add(key);
        Run();
        Player.Keys.Clear();
    }

    protected static bool IsReady() => ServiceLocator.Find<GameService>()?.IsInitialized() == true;

    /// <summary>A run has begun.</summary>
    protected static bool IsRunning() => Read("Run")?.StartsWith("0 m") == false;

    /// <summary>What stands on one of the boards; null while it is not shown.</summary>
    protected static string? Read(string board)
    {
        List<Board> shown = [];
        Objects.FindAll(shown);
        return shown.Find(found => found.Name == $"{board}(Clone)")?.Text;
    }

    /// <summary>Hidden ones too.</summary>
    protected static int Count<T>()
        where T : Component
    {
        var found = new List<T>();
        Objects.FindAll(found, includeInactive: true);
        return found.Count;
    }

    /// <summary>What the game says and waits for an answer to.</summary>
    protected static string WaitForNotice()
    {
        WaitFor(() => Objects.Find<Notice>().Exists());
        return Objects.Find<Notice>()!.Text;
    }

    protected static void WaitFor(Func<bool> condition)
    {
        for (var end = DateTime.UtcNow.AddSeconds(30); !condition(); Run())
            Assert.True(DateTime.UtcNow < end, "It does not come.");
    }

    private static GameServer Serve(int port = 0) =>
        new(
            new()
            {
                DataFolder = Folder,
                Port = port,
                Clock = new GameClock(),
            }
        );

    private void Open()
    {
        Framework.DefaultConfig = new() { ["connection"] = _server.Connection };
        Scenes.Load("Boot");
    }

    private static void Close()
    {
        ServiceLocator.Flush();
        EventLocator.Destroy();
    }

    private sealed class GameClock : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => Clock.UtcNow;
    }

    private sealed class Hands : IInputDevice
    {
        public HashSet<KeyCode> Keys { get; } = [];
        public bool HasFocus { get; set; } = true;

        public InputFrame Read() => new(540, 960, 96, HasFocus, default, false, false, 0, [.. Keys], "", []);
    }
}
