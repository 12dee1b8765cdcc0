/*
 * Tests the guided first run from inside: which gestures it waits for, how it recovers from a
 * crash or a failed start, and how lanes and early moves affect its lessons. Tests advance to a
 * named prompt with the base class's PlayUntil, then press keys, move the runner or raise tutorial
 * events directly, and compare the distance, the bubble or the next prompt. Positions in the
 * theory data are distances along the track, so they depend on its layout.
 */
using Korvat.Analytics;
using Korvat.GUIEngine;
using Talvo.GUI;
using Talvo.Track;
using Talvo.Tutorials;

namespace Talvo.Game.Tests.Tutorials;

public sealed class TutorialRunTests : NewcomerTest
{
    /// <summary>
    /// Added only once the tested step is reached, so the reports of earlier steps are not
    /// recorded.
    /// </summary>
    private readonly RecordingProvider _analytics = new();

    [Fact]
    public void The_run_waits_for_the_gesture_that_it_asks_for_and_reports_the_attempts()
    {
        PlayUntil("Ingame-SwipeUpOrDown");
        ServiceLocator.Get<AnalyticsService>().AddProvider(_analytics);
        var distance = GameState.Distance;

        Press(KeyCode.Left);
        Press(KeyCode.Escape);
        // 25 frames of 0.1 seconds give the run 2.5 seconds in which it must not move, in spite of
        // the wrong swipe and the pause key.
        Run(seconds: 0.1f, frames: 25);
        Assert.Equal(distance, GameState.Distance);
        Assert.True(ServiceLocator.Get<GUIManager>().Get<GUIIngameTutorialPopup>()!.Bubble.IsActive);
        // The quit handler is called directly while the step is open, so its report is made and
        // the program goes on.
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
        // The focus stays away until the intro has ended by itself, and returns before the next
        // gesture is needed.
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
        // The runner returns to the lane of the roadblock, past the last trigger that would ask for another lane change.
        Run(25);
        Press(KeyCode.Right);

        Follow(PlayUntil("Ingame-Die"));
        // The gadget prompt is returned unanswered and is not followed here, so the car has to
        // come within reach without that answer.
        PlayUntil("Ingame-gadget");
        PlayUntil("Ingame-ride");
    }

    [Fact]
    public void Further_hits_of_the_car_do_not_repeat_the_text_of_the_first()
    {
        PlayUntil("Ingame-ride");
        var tutorial = ServiceLocator.Get<TutorialServiceIngame>();
        var bubble = ServiceLocator.Get<GUIManager>().Get<GUIIngameTutorialPopup>()!.Bubble;

        tutorial.ShowIngameTutorialStep(IngameTutorialStep.Events.VehicleHit);
        Assert.True(bubble.IsActive);
        // The first text has to disappear, or the last check would find the old bubble instead of
        // a new one.
        WaitFor(() => !bubble.IsActive);
        tutorial.ShowIngameTutorialStep(IngameTutorialStep.Events.VehicleHit);
        Assert.False(bubble.IsActive);
    }

    [Theory]
    [InlineData(Lane.Left1)]
    [InlineData(Lane.Middle)]
    [InlineData(Lane.Right1)]
    public void In_every_lesson_the_gesture_saves_the_runner_in_any_lane(Lane lane)
    {
        HashSet<string> lessons = [];
        for (var prompt = PlayUntil("Ingame"); prompt.Name != "Ingame-ride"; prompt = NextPrompt()!)
        {
            var step = ServiceLocator.Get<TutorialServiceIngame>().CurrentEvent;
            var isLesson = IngameTutorialStep.GetGesture(step) != IngameTutorialStep.Input.None;
            // The lane is swapped directly, without a gesture, and only the first time that a step
            // appears on a road. Prompts without a gesture never reach Add, so they do not count
            // as lessons.
            if (isLesson && lessons.Add($"{step} on {GameState.Road}"))
                GameState.Run!._character.PathTransform.SwapLane(lane);
            Follow(prompt);
        }
        // The count proves that the loop met the lessons, since a run without any would also pass
        // the check below.
        Assert.Equal(8, lessons.Count);
        Assert.DoesNotContain(Prompts, name => name.StartsWith("Ingame-Die"));
    }

    /// <param name="previous">The last prompt before the lesson.</param>
    /// <param name="distance">Where the runner changes lanes: a few metres before the lesson.</param>
    [Theory]
    [InlineData("Ingame-SwipeLeft", 112, 1, "Ingame-SwipeUp")]
    [InlineData("Ingame-SwipeLeft", 112, 2, "Ingame-SwipeUp")]
    [InlineData("Ingame-DialogGarage", 500, 1, "Ingame-SwipeRight-525")]
    [InlineData("Ingame-DialogGarage", 500, 2, "Ingame-cinematic")]
    public void A_runner_who_has_already_gone_to_the_right_is_not_asked_to(string previous, float distance, int swipes, string next)
    {
        Follow(PlayUntil(previous));
        WaitFor(() => GameState.Distance >= distance);

        for (var i = 0; i < swipes; i++)
        {
            Press(KeyCode.Right);
            // Ten frames separate the swipes, so the second counts as its own lane change.
            Run(10);
        }

        // After the garage, one swipe still leaves the request at 525, while two make it
        // unnecessary and the cinematic comes next.
        Assert.Equal(next, NextPrompt()!.Name);
    }

    /// <param name="previous">The last prompt before the lesson.</param>
    /// <param name="distance">Where the runner moves: a few metres before the lesson.</param>
    [Theory]
    [InlineData("Ingame-SwipeRight", 154, KeyCode.Up)]
    [InlineData("Ingame-SwipeUp", 187, KeyCode.Down)]
    [InlineData("Ingame-Springboard", 297, KeyCode.Up)]
    public void A_jump_or_slide_that_comes_too_early_for_a_lesson_still_passes_the_obstacle(string previous, float distance, KeyCode key)
    {
        Follow(PlayUntil(previous));
        WaitFor(() => GameState.Distance >= distance);

        Press(key);

        // Fifteen further units of distance take the runner past the obstacle: a jump at 154 is
        // checked at 169.
        WaitFor(() => GameState.Distance >= distance + 15);
        Assert.True(GameState.IsRunning);
    }

    [Fact]
    public void A_run_that_cannot_start_is_tried_again_and_does_not_count_as_completed()
    {
        // The services are still being set up at first, so Find is used, whose result may be null.
        // The listener must be in place before the run starts.
        WaitFor(() => ServiceLocator.Find<GUIManager>()?.Get<GUIDataLoader>() != null);
        ServiceLocator.Get<GameService>().OnGameStarted.AddListener(FailOnce);

        Follow(PlayUntil("message"));

        Assert.StartsWith("The tutorial run cannot start", Assert.Single(TakeErrors()));
        Assert.False(ServiceLocator.Get<TutorialService>().IsCompleted(TutorialType.Ingame));
        PlayUntil("Ingame-Start");

        static void FailOnce()
        {
            // The listener removes itself before it throws, so the second attempt can succeed.
            ServiceLocator.Get<GameService>().OnGameStarted.RemoveListener(FailOnce);
            throw new InvalidDataException();
        }
    }

    /// <summary>
    /// Keys that an entry lacks are left out, and the rest keep this fixed order, so a report
    /// without a duration is simply shorter. Trimming takes the JSON quotes off strings and leaves
    /// numbers as they are.
    /// </summary>
    private IEnumerable<string> Reports() =>
        from data in _analytics.Data
        let values = ((string[])["Step", "State", "SubStep", "UserInput", "Duration"]).Where(data.ContainsKey)
        select string.Join(' ', values.Select(key => data[key].ToJson().Trim('"')));
}
