/*
 * Checks how ScoreController turns objective counts into points and which events it raises on the
 * way. The constructor builds a controller with a multiplier of 1.5 and lets four listeners write
 * to one list, so a test can compare the order of events of different types. Count feeds a change
 * through OnEvent, and the static score functions then compute totals from the controller's Stats.
 */
using Talvo.Events;
using Talvo.Objectives;
using Talvo.Score;

namespace Talvo.Tests.Objectives;

public class ScoreControllerTests
{
    private readonly ScoreController _score;
    private readonly List<string> _events = [];

    public ScoreControllerTests()
    {
        EventLocator.Destroy();
        _score = new(1.5f);
        _score.Events.ActionScoreChanged.AddListener((before, now, action) => _events.Add($"{before.Value} to {now.Value} for {action}"));
        _score.Events.SoftCurrencyChanged.AddListener((before, now, show) => _events.Add($"{before.Value} to {now.Value} {show}"));
        _score.Events.DistanceChanged.AddListener(distance => _events.Add($"{distance} m"));
        _score.Events.FullScoreChanged.AddListener(score => _events.Add($"score {score}"));
    }

    [Fact]
    public void Each_count_loses_its_fraction_before_it_is_added()
    {
        // Fractions go before the sum: 1234 + 500 = 1734 and 123 + 50 = 173, where adding first
        // would give 1735 and 174. The share of the multiplier is cut too, 1734 * 0.5 = 867 and
        // 173 * 0.5 = 86, which makes 2860 in total.
        Count(ObjectiveKeys.Distance, 1234.9f, 123.4f);
        Count(ObjectiveKeys.ActionScore, 500.5f, 50.7f);

        var stats = _score.Stats;
        Assert.Equal((500, 50), (ScoreController.GetActionScore(stats), ScoreController.GetExtraActionScore(stats)));
        Assert.Equal((1734, 173), (ScoreController.GetBaseScore(stats), ScoreController.GetExtraBaseScore(stats)));
        Assert.Equal(867, ScoreController.GetScoreMultiplierScore(stats, 1.5f));
        Assert.Equal(86, ScoreController.GetExtraScoreMultiplierScore(stats, 1.5f));
        Assert.Equal(2860, ScoreController.GetScore(stats, 1.5f));
        Assert.Equal(1907, ScoreController.GetScore(stats, 1));

        Count(ObjectiveKeys.VehicleDistance, 99.9f);
        Count(ObjectiveKeys.VehicleScore, 0.9f);
        Assert.Equal(2006, ScoreController.GetScore(stats, 1));
    }

    [Fact]
    public void Score_events_name_the_action_that_earned_the_points()
    {
        Count(ObjectiveKeys.Jump, 1);
        Count(ObjectiveKeys.ActionScore, 10);
        Count(ObjectiveKeys.IngameTime, 1);
        Count(ObjectiveKeys.CollectSoftCurrency, 2, show: false);
        Count(ObjectiveKeys.ActionScore, -4, show: false);
        Count(ObjectiveKeys.Distance, 3);
        // With the multiplier, 10 points score 15, 6 score 9, and 9 score 9 + 4 = 13. IngameTime
        // adds no entry, and the hidden change of -4 shows only in the full score.
        Assert.Equal(["0 to 10 for Jump", "score 15", "0 to 2 False", "score 15", "score 9", "3 m", "score 13"], _events);
    }

    [Fact]
    public void Conditional_objectives_do_not_affect_the_score()
    {
        _score.OnEvent(new(ObjectiveKeys.ActionScore) { Value = 10, PowerupReference = 7 }, additive: true, show: true);
        Assert.Empty(_events);
    }

    private void Count(ObjectiveKeys key, float value, float extra = 0, bool show = true) =>
        _score.OnEvent(new(key) { Value = value, ExtraValue = extra }, additive: true, show);
}
