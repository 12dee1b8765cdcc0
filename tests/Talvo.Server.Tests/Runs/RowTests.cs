using Stage;
using Talvo.Character;
using Talvo.Events;

namespace Talvo.Server.Tests.Runs;

public sealed class RowTests : GameTest
{
    /// <summary>By then the campaign has shown all its levels, whose pictures are kept.</summary>
    private const int SettledAfter = 25;

    /// <summary>Seconds in which the energy for the next run comes back.</summary>
    private const float Rest = 1700;

    /// <summary>./soak asks for more.</summary>
    private static readonly int Rounds = int.Parse(Environment.GetEnvironmentVariable("SOAK_ROUNDS") ?? "3");

    [Fact]
    public void One_run_after_the_other_leaves_nothing_behind()
    {
        var (objects, memory) = (0, 0L);
        for (var round = 1; round <= Rounds; round++)
        {
            WaitFor(IsRunning);
            Run(600);
            EventLocator.Find<CharacterEvents>().DistanceTaken.Raise(1000);
            WaitFor(() => Read("Result") != null);
            Run(1, Rest);
            if (round == Math.Min(SettledAfter, Rounds - 1))
                (objects, memory) = (Count<Transform>(), GC.GetTotalMemory(forceFullCollection: true));
        }
        Assert.Equal(objects, Count<Transform>());
        if (Rounds > SettledAfter)
            Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - memory, long.MinValue, 500_000);
    }
}
