/*
 * Tests when RateMeService allows the prompt for a rating. The trigger must be listed, enough runs
 * must have started, and the last prompt must be more than a day old. The play count and the
 * rating outlast the service instance, which the second test shows by starting new ones.
 */
using Korvat.Security;

namespace Talvo.Tests.App;

public sealed class RateMeTests()
    : LoggedInTest(
        """
        {"General": {"kind": 27, "prototypes": [
            {"id": 27.8.1.1, "intvalue": 1}, {"id": 27.8.1.2, "stringvalue": "1,2,4"}, {"id": 27.8.1.3, "intvalue": 3}]}}
        """
    )
{
    private const RateMeSwitch Listed = RateMeSwitch.CharacterUpgraded;

    [Fact]
    public void The_prompt_needs_a_listed_trigger_enough_runs_and_more_than_a_day_since_the_last_one()
    {
        var rateMe = Start(new RateMeService());
        SetServerTime("2025-03-04 12:00");
        StartRuns(2);
        Assert.False(rateMe.IsRateMeEnabled(Listed));
        StartRuns(1);
        Assert.Equal((true, false), (rateMe.IsRateMeEnabled(Listed), rateMe.IsRateMeEnabled(RateMeSwitch.WinningSpree)));

        rateMe.SetLastRateDate();
        SetServerTime("2025-03-05 12:00");
        // Exactly 24 hours is not enough; one minute more is.
        Assert.False(rateMe.IsRateMeEnabled(Listed));
        SetServerTime("2025-03-05 12:01");
        Assert.True(rateMe.IsRateMeEnabled(Listed));
        rateMe.Enabled = false;
        Assert.False(rateMe.IsRateMeEnabled(Listed));
    }

    [Fact]
    public void An_update_resets_the_play_count_but_a_player_who_has_rated_is_never_asked_again()
    {
        var rateMe = Start(new RateMeService());
        StartRuns(3);
        Finish(rateMe.SetRatedAsync());
        // A restart with the same version keeps the three runs.
        Assert.Equal(3, Start(new RateMeService()).PlayCount.Get);

        Assert.Equal(Application.Version, SecuredPlayerPrefs.GetString(RateMeService.PlayerPrefKeys.LAST_VERSION, ""));
        // A different stored version makes the next start look like the first one after an update,
        // which sets the count to zero.
        SecuredPlayerPrefs.SetString(RateMeService.PlayerPrefKeys.LAST_VERSION, "older");
        // Clears the local flag, so the refusal at the end must rest on what SetRatedAsync stored
        // elsewhere.
        rateMe.Rated.SetValue(false);
        rateMe = Start(new RateMeService());
        Assert.Equal(0, rateMe.PlayCount.Get);
        StartRuns(3);
        Assert.False(rateMe.IsRateMeEnabled(Listed));
    }

    /// <summary>
    /// Raises the event that the service counts as runs, so the service must be started before this
    /// is called.
    /// </summary>
    private static void StartRuns(int count)
    {
        for (var i = 0; i < count; i++)
            Service<GameService>().OnGameStarted.Raise();
    }
}
