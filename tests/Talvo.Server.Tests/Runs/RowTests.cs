using Stage;
using Talvo.Character;
using Talvo.Events;

namespace Talvo.Server.Tests.Runs;

public sealed class RowTests : GameTest
{
    /// <summary>./soak asks for more.</summary>
    private static readonly int Rounds = int.Parse(Environment.GetEnvironmentVariable("SOAK_ROUNDS") ?? "3");

    [Fact]
    public void One_run_after_the_other_leaves_nothing_behind()
    {
        for (var round = 1; round <= Rounds; round++)
        {
            WaitFor(IsRunning);
            Run(600);
            EventLocator.Find<CharacterEvents>().DistanceTaken.Raise(1000);
            WaitFor(() => Read("Result") != null);
            var found = new List<Transform>();
            Objects.FindAll(found, includeInactive: true);
            Console.WriteLine($"{round} {GC.GetTotalMemory(true):N0} {found.Count} {Read("Result")?.Replace('\n', ' ')}");
            Press(KeyCode.Return);
        }
    }
}
