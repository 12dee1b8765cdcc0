using System.Diagnostics;

namespace Benchmarks;

/// <summary>
/// Measures the time from the start of the real program's process to its first rendered frame of the hub. A play script does not wait for
/// real time, so the loader's fixed delays are left out. It needs a display.
/// </summary>
internal sealed class ProgramStart : IBenchmark
{
    private const int ReturningStarts = 3;

    public IEnumerable<Measurement> Measure()
    {
        var folder = Directory.CreateTempSubdirectory("talvo-start-").FullName;
        try
        {
            File.WriteAllLines(Path.Combine(folder, "start.play"), ["0 until view GUIAgency", "0 screenshot hub", "0 end"]);
            if (TimeStart(folder) is not { } first)
                yield break;

            yield return new("Process start to hub, new player", first, "ms");
            yield return new(
                "Process start to hub, returning player",
                Enumerable.Range(0, ReturningStarts).Min(_ => TimeStart(folder)!.Value),
                "ms"
            );
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Returns the startup time in milliseconds, or null if the program fails.</summary>
    private static double? TimeStart(string folder)
    {
        var start = DateTime.UtcNow;
        using var program = Process.Start(
            "dotnet",
            [
                Path.Combine(AppContext.BaseDirectory, "Talvo.Desktop.dll"),
                "--data",
                Path.Combine(folder, "data"),
                "--script",
                Path.Combine(folder, "start.play"),
                "--screenshots",
                folder,
            ]
        );
        program.WaitForExit();
        return program.ExitCode == 0 ? (File.GetLastWriteTimeUtc(Path.Combine(folder, "hub.png")) - start).TotalMilliseconds : null;
    }
}
