/*
 * Checks the start and shutdown of the framework and the merging of its configuration. Framework
 * state is static, so Dispose restores the default configuration and the logging setup before the
 * stage is taken down.
 */
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Stage;

namespace Korvat.Tests;

public sealed class FrameworkTests()
    : StageTest(
        new()
        {
            ProductName = "Agents",
            IsDebugBuild = true,
            TestClock = DateTime.UnixEpoch,
        }
    )
{
    public override void Dispose()
    {
        Framework.DefaultConfig = JObject.Empty;
        LogSystem.Initialize(null);
        base.Dispose();
    }

    [Fact]
    public void The_first_start_counts_until_the_program_ends()
    {
        var context = new Context();
        var config = JsonParser.ParseObject("""{"connection":{"server_port":"80"},"logging":{"root":{"level":"warn"}}}""");
        // Starting from a file path throws and leaves the framework uninitialized, so the later
        // start with an object still counts as the first.
        Assert.Throws<NotImplementedException>(() => Framework.Initialize(context, "config.ini", enableLogging: true));
        Assert.False(Framework.IsInitialized);

        Framework.DefaultConfig = JsonParser.ParseObject("""{"connection":{"server_url":"http://server","server_port":"81"}}""");
        Framework.Initialize(context, config, enableLogging: true);
        // The same path no longer throws, because an initialized framework does not load a
        // configuration again.
        Framework.Initialize(new Context(), "config.ini", enableLogging: true);
        var restarted = new Context();
        Framework.Initialize(restarted, new JObject(), enableLogging: true);

        // The given port 80 wins over the default 81, while the URL is filled in from the
        // defaults. The empty object of the third call changes nothing.
        Assert.Equal("""{"server_url":"http://server","server_port":"80"}""", Framework.Config!["connection"].ToJson());
        Assert.Equal(config["logging"], Framework.Config["logging"]);
        Assert.True(Framework.IsDebugBuild);
        Assert.Equal("Agents", DiagnosticContext.RootContext.Name);
        Clock.TimeScale = 0;
        Run(frames: 3, seconds: 1);
        // Three frames of one second count although the time scale is 0.
        Assert.Equal(3, Framework.TimeSinceStartup);
        Assert.Equal(0, restarted.Shutdowns);

        FrameLoop.Stop();
        // Shutdown goes to the context passed last, not to the one of the first start.
        Assert.Equal((0, 1), (context.Shutdowns, restarted.Shutdowns));
        Assert.False(Framework.IsInitialized);
    }

    [Fact]
    public void Configurations_are_merged_member_by_member()
    {
        var merged = JsonParser.ParseObject("""{"a":{"x":1},"b":{"x":1},"c":1,"d":null}""");

        Framework.MergeObject(JsonParser.ParseObject("""{"a":{"y":2},"b":[3],"c":{"z":4},"d":{"e":5}}"""), merged);

        // Members are combined only where both sides are objects, as in "a". In "b", "c" and "d"
        // the source value replaces an object, a number and a null.
        Assert.Equal("""{"a":{"x":1,"y":2},"b":[3],"c":{"z":4},"d":{"e":5}}""", merged.ToJson());
    }

    private sealed class Context : IAppContext
    {
        public int Shutdowns { get; private set; }

        public void OnStartup() { }

        public void OnShutdown() => Shutdowns++;
    }
}
