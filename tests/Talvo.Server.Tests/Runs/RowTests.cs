using Korvat.Core;
using Stage;
using Talvo.Balance;
using Talvo.Effects;

namespace Talvo.Server.Tests.Runs;

/// <summary>The automatic player goes through the campaign, and then through it again.</summary>
public sealed class RowTests : GameTest
{
    private const int SettledAfter = 5;

    /// <summary>Bytes: the player's progress, and effects that wait for their next turn.</summary>
    private const long Kept = 300_000;

    /// <summary>Seconds in which the energy for the next run comes back.</summary>
    private const float Rest = 1200;

    /// <summary>./soak asks for more.</summary>
    private static readonly int Rounds = int.Parse(Environment.GetEnvironmentVariable("SOAK_ROUNDS") ?? "3");

    [Fact]
    public void One_run_after_the_other_is_won_and_leaves_nothing_behind()
    {
        Autoplay = true;
        List<int> objects = [];
        List<long> memory = [];
        for (var round = 0; round < Rounds; round++)
        {
            WaitFor(IsRunning);
            WaitFor(() => Read("Result") != null);
            Run();
            var levels = ServiceLocator.Find<BalanceService>()!.Episodes.Get(Requests.Campaign).LevelReferences;
            Assert.Contains($"mission {round % levels.Length + 1}\n", Read("Result"));
            Assert.Contains("<sprite=3><sprite=3><sprite=3>", Read("Result"));
            objects.Add(CountWithoutEffects());
            memory.Add(GC.GetTotalMemory(forceFullCollection: true));
            Run(1, Rest);
        }
        Assert.Single(objects.Distinct());
        Assert.All(memory.Skip(SettledAfter), bytes => Assert.InRange(bytes - memory[SettledAfter - 1], long.MinValue, Kept));
    }

    private static int CountWithoutEffects()
    {
        List<Transform> all = [];
        Objects.FindAll(all, includeInactive: true);
        return all.Count(part => part.SceneObject.GetAbove<PooledEffect>(includeInactive: true) == null);
    }
}
