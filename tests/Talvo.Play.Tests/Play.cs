using System.Diagnostics;
using System.Reflection;
using SkiaSharp;

namespace Talvo.Play.Tests;

/// <summary>The real program, played by a script of tests/scenes in a window of its own, with the data of a new player.</summary>
internal sealed class Play : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    private readonly string _folder = Directory.CreateTempSubdirectory("talvo-play-").FullName;

    /// <summary>What the program said besides its pictures: faults and warnings.</summary>
    public string Complaints { get; private set; } = "";
    public int ExitCode { get; private set; }

    /// <summary>Plays another scene with the same player's data.</summary>
    public Play Run(string scene)
    {
        var arguments = new List<string>
        {
            Setting("Program"),
            "--data",
            Path.Combine(_folder, "data"),
            "--script",
            Path.Combine(Setting("Scenes"), $"{scene}.play"),
            "--pictures",
            _folder,
        };
        if (OperatingSystem.IsLinux())
            arguments.Insert(0, Setting("Display"));
        using var program = Process.Start(new ProcessStartInfo(arguments[0], arguments[1..]) { RedirectStandardError = true })!;
        var complaints = program.StandardError.ReadToEndAsync();
        if (!program.WaitForExit(Patience))
        {
            program.Kill(entireProcessTree: true);
            throw new TimeoutException($"The scene '{scene}' did not end. {complaints.Result}");
        }
        Complaints = complaints.Result;
        ExitCode = program.ExitCode;
        return this;
    }

    public SKBitmap Picture(string name) => SKBitmap.Decode(Path.Combine(_folder, $"{name}.png"));

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    private static string Setting(string key) =>
        Assembly.GetExecutingAssembly().GetCustomAttributes<AssemblyMetadataAttribute>().Single(setting => setting.Key == key).Value!;
}
