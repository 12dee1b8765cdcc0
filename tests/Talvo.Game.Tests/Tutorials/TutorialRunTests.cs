using Korvat.Analytics;
using Korvat.GUIEngine;
using Talvo.GUI;
using Talvo.Track;
using Talvo.Tutorials;

namespace Talvo.Game.Tests.Tutorials;

public sealed class TutorialRunTests : NewcomerTest
{
    private readonly RecordingProvider _analytics = new();

    [Fact]
    public void The_run_waits_for_the_gesture_that_it_asks_for_and_reports_the_attempts()
    {
        PlayUntil("Ingame-SwipeUpOrDown");
        ServiceLocator.Get<AnalyticsService>().AddProvider(_analytics);
        var distance = GameState.Distance;

        Press(KeyCode.Left);
        Press(KeyCode.Escape);
        Run(seconds: 0.1f, frames: 25);
        Assert.Equal(distance, GameState.Distance);
        Assert.True(ServiceLocator.Get<GUIManager>().Get<GUIIngameTutorialPopup>()!.Bubble.IsActive);
        ServiceLocator.Get<TutorialService>().OnApplicationQuit();
        Press(KeyCode.Up);
        Run(10);

        Assert.True(GameState.Distance > distance);
        Assert.Equal(
            [
                "Ingame WrongInputReceived SwipeUpOrDown SwipeLeft",
                "Ingame SwipeUpOrDown",
                "Ingame WrongInputReceived SwipeUpOrDown SwipeUp 2",
                "Ingame StepCompleted None SwipeUpOrDown",
            ],
            Reports()
        );
    }

    [Fact]
    public void The_intro_cannot_be_skipped_and_leads_to_the_first_step_even_without_the_focus()
    {
        Driver.AutoPlay.SkipsCinematics = false;
        Follow(PlayUntil("age-gate-ticked"));
        WaitFor(() => GameState.Cinematics?.IsPlaying == true);

        Press(KeyCode.Escape);
        Driver.Input.HasFocus = false;
        Run(20);

        Assert.True(GameState.Cinematics!.IsPlaying);
        Assert.Throws<InvalidOperationException>(() => GuiActions.PositionOf("OnSkipIntro"));
        WaitFor(() => !GameState.Cinematics.IsPlaying);
        Driver.Input.HasFocus = true;
        Follow(PlayUntil("Ingame-SwipeLeft"));
        PlayUntil("Ingame-SwipeRight");
    }

    [Fact]
    public void After_a_crash_the_runner_gets_up_and_can_still_use_the_gadget_and_the_car()
    {
        Follow(PlayUntil("Ingame-SwipeLeft"));
        // The runner returns to the lane of the roadblock.
        Run(15);
        Press(KeyCode.Right);

        Follow(PlayUntil("Ingame-Die"));
        PlayUntil("Ingame-gadget");
        PlayUntil("Ingame-ride");
    }

    [Theory]
    [InlineData("SwipeLeft", Lane.Left1)]
    [InlineData("SwipeLeft", Lane.Right1)]
    [InlineData("SwipeRight", Lane.Middle)]
    [InlineData("SwipeRight", Lane.Right1)]
    [InlineData("SwipeUp", Lane.Left1)]
    [InlineData("SwipeUp", Lane.Right1)]
    public void A_runner_who_follows_the_arrows_from_another_lane_crashes_at_most_once(string lesson, Lane lane)
    {
        string[] prompts = ["Start", "SwipeLeft", "SwipeRight", "SwipeUp"];
        var previous = PlayUntil($"Ingame-{prompts[Array.IndexOf(prompts, lesson) - 1]}");
        var pastObstacle = GameState.Distance + 13;
        previous.Respond?.Invoke(Driver.Input);
        WaitFor(() => GameState.Distance > pastObstacle);
        var runner = GameState.Run!._character.PathTransform;
        for (var steps = 0; steps < 2 && runner.Lane != lane; steps++)
        {
            Press(lane == Lane.Left1 ? KeyCode.Left : KeyCode.Right);
            Run(12);
        }

        var prompt = PlayUntil($"Ingame-{lesson}");
        Assert.Equal(lane, runner.Lane);
        Follow(prompt);
        PlayUntil("Ingame-ride");

        Assert.InRange(Prompts.Count(name => name.StartsWith("Ingame-Die")), 0, 1);
    }

    [Theory]
    [InlineData(KeyCode.Left)]
    [InlineData(KeyCode.Right)]
    public void A_runner_who_strays_into_an_outer_lane_is_still_led_to_the_car(KeyCode side)
    {
        PlayUntil("Ingame-gadget");
        Press(side);

        PlayUntil("Ingame-ride");
    }

    [Fact]
    public void A_run_that_cannot_start_is_tried_again_and_does_not_count_as_completed()
    {
        WaitFor(() => ServiceLocator.Find<GUIManager>()?.Get<GUIDataLoader>() != null);
        ServiceLocator.Get<GameService>().OnGameStarted.AddListener(FailOnce);

        Follow(PlayUntil("message"));

        Assert.StartsWith("The tutorial run cannot start", Assert.Single(TakeErrors()));
        Assert.False(ServiceLocator.Get<TutorialService>().IsCompleted(TutorialType.Ingame));
        PlayUntil("Ingame-Start");

        static void FailOnce()
        {
            ServiceLocator.Get<GameService>().OnGameStarted.RemoveListener(FailOnce);
            throw new InvalidDataException();
        }
    }

    private IEnumerable<string> Reports() =>
        from data in _analytics.Data
        let values = ((string[])["Step", "State", "SubStep", "UserInput", "Duration"]).Where(data.ContainsKey)
        select string.Join(' ', values.Select(key => data[key].ToJson().Trim('"')));
}
