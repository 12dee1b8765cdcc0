using System.Reflection;
using Korvat.Core;
using Stage;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;
using Talvo.Desktop.Playing;
using Talvo.Desktop.Sound;
using Talvo.Server;

const string name = "Talvo";

ProgramOptions options;
PlayScript? script;
try
{
    options = ProgramOptions.Read(args);
    script = options.Script == null ? null : PlayScript.Read(options.Script);
}
catch (Exception fault) when (fault is ArgumentException or FormatException or IOException)
{
    Console.Error.WriteLine(fault.Message);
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
using var server = new GameServer(new() { DataFolder = options.Data ?? Folders.DataOf(name), Clock = new GameClock() });
Framework.DefaultConfig = new() { ["connection"] = server.Connection };
IPlayer player = script == null ? new Person(window) : new ScriptedPlayer(script, options.Pictures, window);
FrameLoop.Start(
    new StageOptions
    {
        ProductName = name,
        Version = program.GetName().Version!.ToString(3),
        IsDebugBuild = program.GetCustomAttribute<AssemblyConfigurationAttribute>()?.Configuration == "Debug",
        DataFolder = options.Data,
        Renderer = new RaylibRenderer(),
        Sound = options.Script == null ? SoundCard.Open() : null,
        Input = player.Input,
        TestClock = script?.Start,
    }
);
_ = Scenes.Load(script?.Scene ?? options.Scene);
while (!FrameLoop.IsQuitting && player.NextFrame() is { } seconds)
{
    FrameLoop.Run(seconds);
    player.Look(window);
    window.Show();
}
FrameLoop.Stop();
SoundCard.Close();
return 0;
