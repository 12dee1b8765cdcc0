using Xunit.Abstractions;

namespace Talvo.Play.Tests;

public class MemoryTests(ITestOutputHelper output)
{
    /// <summary>All tours but that of the HUD, whose staged runs bypass the loading screen.</summary>
    private const string MenuTours =
        "AgentCardTour AgentsTour BriefcaseTour CardTour HubTour InboxTour LoadingTour MessageTour MissionTour OptionsTour "
        + "PopupTour ProfileTour PurchasePopupTour RankingTour ResultsTour RewardTour StoreTour TasksTour";

    private static readonly bool IsSoak = Soak.Rounds(0) > 0;

    /// <summary>Opens some of the menus and starts a run in each environment. Under ./soak, it opens all menus and plays on.</summary>
    private static readonly string Round = $"""
        0 tours {(IsSoak ? MenuTours : "HubTour StoreTour")}
        0 autoplay on
        0 run Venice 0 Rennik1
        0 until distance {Distance}
        0 run Washington 0 Dravel1
        0 until distance {Distance}
        0 run Mayan 0 Yarla1
        0 until distance {Distance}
        0 autoplay off
        0 until result ready
        0 tap ButtonMainMenu
        0 until view GUIAgency
        0 memory {Limit}

        """;

    private static int Distance => IsSoak ? 1000 : 50;

    /// <summary>Peak memory limit in MB. Under ./test, other tests run in parallel and delay the garbage collection.</summary>
    private static int Limit => IsSoak ? 700 : 900;

    /// <summary>The script's command "memory" fails if the process grows or exceeds its limit.</summary>
    [Fact]
    public void Menus_and_runs_in_turn_do_not_fill_the_memory()
    {
        var rounds = Enumerable.Repeat(Round, Soak.Rounds(byDefault: 1));
        using var play = new Play().RunScript($"player veteran\n{string.Concat(rounds)}0 end");

        output.WriteLine(play.Output);
        Assert.Equal(("", 0), (play.ErrorOutput, play.ExitCode));
    }
}
