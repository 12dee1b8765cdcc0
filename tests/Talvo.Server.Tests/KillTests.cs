/*
 * Kills a real server process at varying moments while a client sends one run after another, then
 * starts it again on the same folder. Across the rounds the test keeps the number and the coins of
 * the last acknowledged run, and how many requests have had no answer since. From these it works
 * out which numbers and amounts the next answer may show.
 */
using System.Diagnostics;

namespace Talvo.Server.Tests;

public sealed class KillTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("killed-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task A_killed_server_has_saved_everything_that_it_acknowledged()
    {
        // A run without a star earns only the coins collected in it.
        var run = RequestBodies.CompleteLevel().With("obj_score", "0").With("obj_score2", "0");
        // The fixed seed gives the same series of delays each time.
        var killDelays = new Random(1);
        JObject identity = [];
        var (runs, unacknowledged, coins) = (0, 0, 0);
        for (var round = 0; round < Soak.Rounds(5); round++)
        {
            using var server = Start(out var address);
            try
            {
                using var player = new TestClient(address) { Identity = identity };
                // Later rounds log in with the identity of the first, so that the run numbers go
                // on.
                await (round == 0 ? player.Register() : player.Login());
                identity = player.Identity;
                Task? kill = null;
                while (true)
                {
                    var response = await player.Send("episode/complete_level", run);
                    var number = (int)response["trlogid"];
                    // A request without an answer may have been saved or not. After run 12 and one
                    // such request, the next number is 13 or 14; 12 again would mean a lost run.
                    Assert.InRange(number, runs + 1, runs + 1 + unacknowledged);
                    var earned = (int)response["irewards"]["LevelReward"][0]["am"];
                    // A saved run pays 40 coins even if its answer was lost: from 500 coins at run
                    // 12, run 14 leads to 580. The very first amount has nothing to be compared
                    // with.
                    Assert.Equal(runs == 0 ? earned : coins + 40 * (number - runs), earned);
                    (runs, unacknowledged, coins) = (number, 0, earned);
                    // The delay starts with the first response, so that every round has an acknowledged run, however slow the machine.
                    kill ??= Task.Delay(killDelays.Next(300)).ContinueWith(_ => server.Kill());
                }
            }
            catch (HttpRequestException)
            {
                unacknowledged++;
            }
            finally
            {
                // A failed assertion can come before the delayed kill. Waiting for the exit keeps
                // two servers from sharing the folder.
                server.Kill();
                await server.WaitForExitAsync();
            }
        }
        Assert.True(runs >= Soak.Rounds(5));
    }

    private Process Start(out string address)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Talvo.Server.dll");
        var server = Process.Start(
            new ProcessStartInfo("dotnet", [program, "--data", _folder]) { RedirectStandardOutput = true, RedirectStandardError = true }
        )!;
        // The error output has to be read, or a full pipe would block the server.
        server.ErrorDataReceived += (_, _) => { };
        server.BeginErrorReadLine();
        // Waits for the first line of output, which is the address.
        address = server.StandardOutput.ReadLine()!;
        return server;
    }
}
