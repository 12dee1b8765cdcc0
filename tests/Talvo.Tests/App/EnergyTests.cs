/*
 * Checks how energy refills over time and how using it moves the time of the last refill. The
 * constructor gives the services a fixed server time, from which the tests count back. Two
 * energies are declared, Energy and Other, so that a change to one can be told apart from the
 * other.
 */
using Talvo.Events;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.App;

public sealed class EnergyTests : AppTest
{
    private static readonly uint Energy = Id("12.8.1.1");
    private static readonly uint Other = Id("12.8.2.1");

    private readonly EnergySystemService _energy;
    private DateTime _now;

    public EnergyTests()
        : base("""{"Currency": {"kind": 12, "prototypes": [{"id": 12.1.1.1}, {"id": 12.8.1.1}, {"id": 12.8.2.1}]}}""")
    {
        _energy = Service<EnergySystemService>();
        // Far from the local clock, so the expected refills hold only if they are counted from the
        // server time.
        _now = Clock.UtcNow.AddYears(50);
        Service<TimeService>().SetServerTime(_now);
    }

    /// <summary>
    /// One unit returns per full hour: 150 minutes give 2 + 2 = 4, and 59 give nothing. 600 minutes
    /// would give 12 but stop at the maximum of 5, while an amount already above it, 7, is left
    /// alone.
    /// </summary>
    [Theory]
    [InlineData(2, 150, 4)]
    [InlineData(2, 59, 2)]
    [InlineData(2, 600, 5)]
    [InlineData(7, 600, 7)]
    public void It_refills_by_the_hour_up_to_its_maximum(int actual, int minutes, int now)
    {
        _energy.UserProgressInited(1, new() { ["ler"] = $"{_now.AddMinutes(-minutes).Ticks}" });
        Assert.Equal(now, _energy.GetEnergy(Energy, actual, maxEnergy: 5));
    }

    [Fact]
    public void Without_a_time_of_the_last_refill_it_is_full()
    {
        _energy.UserProgressInited(1, new());
        Assert.Equal(5, _energy.GetEnergy(Energy, 0, maxEnergy: 5));
        Assert.Equal(DateTime.MaxValue, _energy.GetEnergyResetTime(Id("12.1.1.1")));
    }

    [Fact]
    public void Only_an_accepted_use_changes_the_refill_and_only_that_of_the_energy_used()
    {
        var last = _now.AddHours(-3);
        _energy.SetServerResetTime(last);
        Server.Rejected.Add("energy/use_ep");
        Assert.False(Finish(_energy.UseEpisodeEnergy(1, 2, Energy, 1)));
        Assert.Single(Gui.TakeMessages());
        // The refused use has shown one message and left the time as it was.
        Assert.Equal(last, _energy.GetEnergyResetTime(Energy));

        Server.Rejected.Clear();
        Server.Responses["energy/use_ep"] = """{"ler": "2020-01-02T03:00:00"}""";
        var used = 0u;
        EventLocator.Find<UserEvents>().EnergyUpdated.AddListener(episode => used = episode);

        Assert.True(Finish(_energy.UseEpisodeEnergy(1, 2, Energy, 1)));
        // Only Energy takes the time from the response; Other keeps the one set at the start.
        Assert.Equal(
            (1u, new DateTime(2020, 1, 2, 3, 0, 0), last),
            (used, _energy.GetEnergyResetTime(Energy), _energy.GetEnergyResetTime(Other))
        );
    }
}
