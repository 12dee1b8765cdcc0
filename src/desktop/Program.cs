using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;
using Korvat.Core;
using Stage;
using Talvo;
using Talvo.Automation;
using Talvo.Data;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;
using Talvo.Desktop.Input;
using Talvo.Desktop.Sound;
using Talvo.Server;

const string name = "Talvo";
Color ink = new(0.043f, 0.078f, 0.188f);

CultureData.MakeOptional();
Device.UseInvariantCulture();

if (args is ["--help" or "-h"])
{
    Console.WriteLine(ProgramOptions.Usage);
    return 0;
}

ProgramOptions options;
PlayScript? script;
try
{
    options = ProgramOptions.Parse(args);
    script = options.Script == null ? null : PlayScript.Read(options.Script);
}
catch (Exception exception) when (exception is ArgumentException or PlayScriptException or IOException)
{
    Console.Error.WriteLine(exception.Message);
    return 2;
}

NativeHeap.LimitReserves();

// The server starts while the window opens.
var dataFolder = options.Data ?? Folders.DataOf(name);
var log = new ProgramLog();
IDisposable? folderLock = null;
var startingServer = Task.Run(() =>
{
    folderLock = DataFolder.Lock(dataFolder);
    StartupProfile.Start(dataFolder);
    log.Open(dataFolder);
    return StartServer();
});

using var window = GameWindow.Open(name);

try
{
    RunGame();
    StartupProfile.Save(dataFolder);
    return 0;
}
catch (PlayScriptException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}
catch (Exception exception)
{
    ReportFailure(exception);
    return 1;
}
finally
{
    folderLock?.Dispose();
}

void RunGame()
{
    var program = Assembly.GetExecutingAssembly();
    using var server = WaitForServer();
    if (server == null)
        return;
    Framework.DefaultConfig = server.ClientConfig;
    var scriptPlayer = script == null ? null : new ScriptPlayer(script, options.Screenshots, window, server);
    window.LimitsFrameRate = script == null;
    using var sound = script == null ? new MixerDevice() : null;
    FrameLoop.Start(
        new StageOptions
        {
            ProductName = name,
            Version = program.GetName().Version!.ToString(3),
            IsDebugBuild = program.GetCustomAttribute<AssemblyConfigurationAttribute>()?.Configuration == "Debug",
            DataFolder = options.Data,
            Renderer = new RaylibRenderer(),
            Background = ink,
            Sound = sound,
            Input = scriptPlayer?.Input ?? new WindowInput(),
            UrlHandler = script == null ? null : url => Console.WriteLine($"Opened {url.AbsoluteUri}"),
            TestClock = script?.Start,
        }
    );
    if (PackedResources.Load<Texture>("screen/window-icon") is { } icon)
        window.SetIcon(icon);
    var scene = script?.Scene ?? options.Scene;

    // The scenes among the resources start the game, which opens its own bundles; preview scenes need all of them open.
    if (PackedResources.Load<SceneAsset>($"scenes/{scene}") == null)
        foreach (var bundle in Directory.GetFiles(Folders.Packed, LocalAssetBundleData.FileNameOf("*")))
            AssetBundle.Open(bundle);
    var loading = Scenes.Load(scene);
    var frameTimer = Stopwatch.StartNew();
    var closingTimer = new Stopwatch();
    var signalTimer = new Stopwatch();
    using var logout = script == null ? PosixSignalRegistration.Create(PosixSignal.SIGTERM, CloseWindow) : null;
    using var interrupt = script == null ? PosixSignalRegistration.Create(PosixSignal.SIGINT, CloseWindow) : null;
    try
    {
        while (!FrameLoop.IsQuitting && !(scriptPlayer?.IsFinished ?? IsClosed()))
        {
            if (scriptPlayer == null)
                Graphics.SkipsScreen = window.IsMinimized || window.IsClosing;
            RunFrame();
            scriptPlayer?.AfterFrame();
            // Skipped frames of a script are presented too, or a software renderer would queue up their render textures.
            if (scriptPlayer == null && Graphics.SkipsScreen)
                window.Idle();
            else
                window.Present();
        }
    }
    finally
    {
        FrameLoop.Stop();
    }

    // A signal closes the window, which saves the run. Another one ends the program at once, in case it hangs. Some programs send the first
    // one twice.
    void CloseWindow(PosixSignalContext signal)
    {
        signalTimer.Start();
        signal.Cancel = signalTimer.Elapsed.TotalSeconds < 1;
        window.IsClosing = true;
    }

    void RunFrame()
    {
        var elapsed = (float)frameTimer.Elapsed.TotalSeconds;
        frameTimer.Restart();
        FrameLoop.Run(scriptPlayer?.NextFrameDuration ?? elapsed);
        if ((server.StorageFailure ?? Bootstrapper.Failure) is { } failure)
            throw failure;
        if (loading.IsDone && Scenes.Get(scene) == null)
            throw new InvalidOperationException($"The scene '{scene}' cannot be loaded.");
    }

    // The window shows its last frame until the result of the run has been submitted. After two seconds, a message explains the delay.
    bool IsClosed()
    {
        const double secondsUntilMessage = 2;
        if (!window.IsClosing)
            return false;
        closingTimer.Start();
        if (IsRunSaved())
            return true;
        if (closingTimer.Elapsed.TotalSeconds < secondsUntilMessage)
            return false;
        using var screen = new ErrorScreen(
            window,
            "Your last run is not saved yet",
            "Another program may be using your saved game in this folder:\n\n"
                + $"{Path.GetFullPath(dataFolder)}\n\nThe game closes when the run is saved. If you quit now, the run is lost.",
            footnote: ""
        );
        screen.Show(() =>
        {
            RunFrame();
            return IsRunSaved();
        });
        return true;
    }

    // The service is missing while the game restarts, for example because the player's access token has expired.
    static bool IsRunSaved() => ServiceLocator.Find<GameService>()?.SaveRun() != false;
}

EmbeddedServer StartServer()
{
    var server = new EmbeddedServer(dataFolder, seed: script == null ? null : 1);
    log.Secret = server.Secret;
    return server;
}

// Returns null if the player quits while another program is using the saved game.
EmbeddedServer? WaitForServer()
{
    while (true)
        try
        {
            return startingServer.GetAwaiter().GetResult();
        }
        catch (DataFolderException problem) when (problem.IsLocked)
        {
            startingServer = Task.Run(StartServer);
            using var screen = new ErrorScreen(window, problem.Title, problem.Message, footnote: "");
            screen.Show(() => startingServer.IsCompleted);
            if (window.IsClosing || !startingServer.IsCompleted)
                return null;
        }
}

void ReportFailure(Exception exception)
{
    var (title, message) = exception is DataFolderException known
        ? (known.Title, known.Message)
        : (
            "The game cannot continue",
            $"{exception.Message}\n\nIf this names a file, check that you may read and write it. Otherwise reinstall the game."
        );
    // A second copy must not touch the first copy's log, and closes by itself.
    var isSecondCopy = exception is DataFolderException { IsInUse: true };
    var footnote = isSecondCopy ? "" : $"Details: {log.WriteFatal(exception, dataFolder)}";
    Console.Error.WriteLine($"{title}. {message.Replace("\n\n", "\n")}\n{footnote}".TrimEnd());

    using var screen = new ErrorScreen(window, title, message, footnote);
    var timer = Stopwatch.StartNew();
    if (script == null)
        screen.Show(() => isSecondCopy && timer.Elapsed.TotalSeconds > 5);
    else
        screen.SaveScreenshot(Path.Combine(Directory.CreateDirectory(options.Screenshots).FullName, "error.png"));
}
