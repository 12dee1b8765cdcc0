using System.Diagnostics;
using System.Reflection;
using Korvat.Core;
using Stage;
using Talvo.Automation;
using Talvo.Data;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;
using Talvo.Desktop.Input;
using Talvo.Desktop.Sound;
using Talvo.Server;

const string name = "Talvo";
Color ink = new(0.043f, 0.078f, 0.188f);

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

using var window = GameWindow.Open(name);
if (window == null)
{
    Console.Error.WriteLine("There is no display to open a window on.");
    return 1;
}

var program = Assembly.GetExecutingAssembly();
EngineLog.Written += entry =>
    (entry.Kind == EngineLogKind.Plain ? Console.Out : Console.Error).WriteLine($"{entry.Kind}: {entry.Text}\n{entry.Stack}".TrimEnd());
using var server = new EmbeddedServer(options.Data ?? Folders.DataOf(name));
Framework.DefaultConfig = new() { ["connection"] = server.Connection };
var scriptPlayer = script == null ? null : new ScriptPlayer(script, options.Screenshots, window, server);
window.LimitsFrameRate = script == null;
FrameLoop.Start(
    new StageOptions
    {
        ProductName = name,
        Version = program.GetName().Version!.ToString(3),
        IsDebugBuild = program.GetCustomAttribute<AssemblyConfigurationAttribute>()?.Configuration == "Debug",
        DataFolder = options.Data,
        Renderer = new RaylibRenderer(),
        Background = ink,
        Sound = options.Script == null ? AudioOutput.Open() : null,
        Input = scriptPlayer?.Input ?? new WindowInput(),
        TestClock = script?.Start,
    }
);
if (PackedResources.Load<Texture>("screen/window-icon") is { } icon)
    window.SetIcon(icon);
var scene = script?.Scene ?? options.Scene;

// The game opens its own bundles; preview scenes need all of them open.
if (scene != ProgramOptions.GameScene)
    foreach (var bundle in Directory.GetFiles(Folders.Packed, LocalAssetBundleData.FileNameOf("*")))
        AssetBundle.Open(bundle);
var loading = Scenes.Load(scene);
try
{
    var frameTimer = Stopwatch.StartNew();
    while (!FrameLoop.IsQuitting && !(scriptPlayer?.IsFinished ?? window.IsClosing))
    {
        var elapsed = (float)frameTimer.Elapsed.TotalSeconds;
        frameTimer.Restart();
        FrameLoop.Run(scriptPlayer?.NextFrameDuration ?? elapsed);
        // The cause has already been logged.
        if (loading.IsDone && Scenes.Get(scene) == null)
            return 1;
        scriptPlayer?.AfterFrame();
        window.Present();
    }
}
catch (PlayScriptException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}
finally
{
    FrameLoop.Stop();
    AudioOutput.Close();
}
return 0;
