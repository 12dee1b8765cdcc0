using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Talvo.Play.Tests;

/// <summary>The real program, played by a script from tests/scenes on a virtual display, starting with an empty data folder.</summary>
internal sealed class Play : IDisposable
{
    private static readonly TimeSpan Timeout = TimeSpan.FromMinutes(Soak.Rounds(0) > 0 ? 120 : 3);

    private readonly string _folder = Directory.CreateTempSubdirectory("talvo-play-").FullName;

    /// <summary>The data folder of the program.</summary>
    public string Data => Directory.CreateDirectory(Path.Combine(_folder, "data")).FullName;

    public string Output { get; private set; } = "";

    /// <summary>The errors and warnings that the program printed.</summary>
    public string ErrorOutput { get; private set; } = "";
    public int ExitCode { get; private set; }

    /// <summary>Plays a script from tests/scenes. Repeated calls share the data folder.</summary>
    public Play Run(string scene) => RunFile(Path.Combine(Setting("Scenes"), $"{scene}.play"));

    /// <summary>Plays a script given as text.</summary>
    public Play RunScript(string script)
    {
        var file = Path.Combine(_folder, "script.play");
        File.WriteAllText(file, script);
        return RunFile(file);
    }

    /// <summary>Runs a Bash script on the virtual display. It gets the program as $0 and its data folder as $1.</summary>
    public Play RunShell(string script) => RunCommand("bash", "-c", script, Setting("Program"), Data);

    private Play RunFile(string script) => RunCommand(Setting("Program"), "--data", Data, "--script", script, "--screenshots", _folder);

    private Play RunCommand(params string[] command)
    {
        if (OperatingSystem.IsLinux())
            command = [Setting("Display"), .. command];
        // By itself, the program finds .NET only in the system's folders.
        var dotnet = Path.GetFullPath("../../..", RuntimeEnvironment.GetRuntimeDirectory());
        using var program = Process.Start(
            new ProcessStartInfo(command[0], command[1..])
            {
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                Environment = { ["DOTNET_ROOT"] = dotnet },
            }
        )!;
        var output = program.StandardOutput.ReadToEndAsync();
        var errorOutput = program.StandardError.ReadToEndAsync();
        if (!program.WaitForExit(Timeout))
        {
            program.Kill(entireProcessTree: true);
            throw new TimeoutException($"'{string.Join(' ', command)}' did not end. {errorOutput.Result}");
        }
        Output = output.Result;
        ErrorOutput = errorOutput.Result;
        ExitCode = program.ExitCode;
        return this;
    }

    public SKBitmap Screenshot(string name) => SKBitmap.Decode(Path.Combine(_folder, $"{name}.png"));

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private static string Setting(string key) =>
        Assembly.GetExecutingAssembly().GetCustomAttributes<AssemblyMetadataAttribute>().Single(setting => setting.Key == key).Value!;
}
