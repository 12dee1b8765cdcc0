/*
 * Checks the pause screen, the countdown that follows it and the revive offer. In the pause tests
 * the first Escape stops the world and the second starts the countdown, and the run goes on when
 * Clock.TimeScale rises above 0. The revive tests go through Crash, which lets the runner die and
 * waits for the offer. Crash also calls Watch, which records in _end how the run ended. Watch must
 * be called before that moment, because a listener added later misses the event.
 */
using System.Numerics;
using Talvo.GameLogic;
using Talvo.GUI;
using Talvo.Track;

namespace Talvo.Game.Tests.Hud;

public sealed class PauseAndReviveTests : HudTest
{
    /// <summary>
    /// Stays null until the end of a watched run is reported, so null in an assertion means that
    /// the run has not ended.
    /// </summary>
    private GameEnd? _end;

    [Fact]
    public void Escape_pauses_and_resumes_and_the_world_stands_still_and_gadgets_are_silent_until_the_countdown_has_ended()
    {
        var runner = StartSafeRun()._character;
        Press(KeyCode.Escape);
        WaitFor(IsOpen<GUIPause>);
        var distance = runner.Distance;
        RunFor(1);

        Press(KeyCode.Escape);
        WaitFor(() => IsShown("Counter"));
        var shown = new List<string?>();
        // Takes a sample every 0.1 seconds for as long as the world stands still, so both the
        // texts and the length of the countdown can be checked afterwards.
        for (; Clock.TimeScale == 0; RunFor(0.1f))
        {
            Assert.Equal((distance, 0), (runner.Distance, SoundWorld.VolumeOf(MixerGroup.Continuous)));
            shown.Add(TextOf("Counter"));
            Driver.Input.Press(KeyCode.F2);
        }

        Assert.Equal(["3", "2", "1", "0"], shown.OfType<string>().Distinct());
        // At ten samples a second this is a countdown of a little over three seconds: one each for
        // 3, 2 and 1, and a short rest for 0.
        Assert.InRange(shown.Count, 31, 34);
        RunFor(0.6f);
        Assert.True(runner.Distance > distance);
        Assert.Equal(1, SoundWorld.VolumeOf(MixerGroup.Continuous));
    }

    [Theory]
    [InlineData("Escape")]
    [InlineData("OnPause")]
    [InlineData("focus")]
    public void A_run_can_be_paused_again_during_the_countdown(string request)
    {
        var runner = StartSafeRun()._character;
        Press(KeyCode.Escape);
        WaitFor(IsOpen<GUIPause>);
        var distance = runner.Distance;
        Press(KeyCode.Escape);
        WaitFor(() => TextOf("Counter") == "2");

        if (request == "focus")
            LeaveWindow(seconds: 10);
        else if (request == "Escape")
            Press(KeyCode.Escape);
        else
            Tap(request);
        // Five seconds are longer than the whole countdown, so one that was still going on behind
        // the pause screen would have set the runner moving.
        RunFor(5);
        Assert.Equal((true, false, distance), (IsOpen<GUIPause>(), IsShown("Counter"), runner.Distance));

        Press(KeyCode.Escape);
        RunFor(5);
        Assert.True(runner.Distance > distance);
    }

    [Theory]
    [InlineData(0.7f, false, Lane.Middle)]
    [InlineData(0.4f, false, Lane.Left1)]
    [InlineData(0.4f, true, Lane.Left1)]
    [InlineData(0.02f, false, Lane.Left1)]
    public void A_move_made_in_the_last_half_second_of_the_countdown_happens_when_the_run_goes_on(float secondsLeft, bool isDrag, Lane lane)
    {
        // Time from the first frame of "1" until the run goes on. With 0.4 seconds left the test
        // waits 0.8 and the move is kept; with 0.7 left it waits 0.5, which is too early, and the
        // runner stays in the middle lane.
        const float secondsFromOne = 1.2f;
        var runner = StartSafeRun()._character;
        Press(KeyCode.Escape);
        WaitFor(IsOpen<GUIPause>);
        Press(KeyCode.Escape);
        WaitFor(() => TextOf("Counter") == "1");
        RunFor(secondsFromOne - secondsLeft);

        if (isDrag)
            Driver.Input.Swipe(-Vector2.UnitX);
        else
            Driver.Input.Press(KeyCode.Left);
        WaitFor(() => Clock.TimeScale > 0);
        Run(2);

        Assert.Equal(lane, runner.PathTransform.Lane);
    }

    [Fact]
    public void The_gadget_can_be_used_as_soon_as_the_run_goes_on()
    {
        var run = StartSafeRun(data => data.GiveGadget());
        // The position is read before the pause, so the tap can follow without delay once the run
        // goes on.
        var gadgetButton = GuiActions.PositionOf("OnBackground");
        RunFor(0.5f);
        Press(KeyCode.Escape);
        WaitFor(IsOpen<GUIPause>);
        Press(KeyCode.Escape);
        WaitFor(() => Clock.TimeScale > 0);

        Driver.Input.Tap(gadgetButton);
        RunFor(0.2f);

        Assert.True(run._abilityManager.Gadget.IsActive());
    }

    [Fact]
    public void A_text_about_the_gadget_waits_while_the_run_is_paused_and_closes_with_the_HUD()
    {
        var run = StartSafeRun();
        run._abilityTutorialManager.ShowTextBubble(new() { LocalizationId = "AbilityTutorial_Done", PopupFace = 1 });
        WaitFor(IsBubbleShown);

        Press(KeyCode.Escape);
        WaitFor(IsOpen<GUIPause>);
        // The bubble must outlast a long pause. It stays hidden during the countdown and comes
        // back by itself afterwards.
        RunFor(10);
        Press(KeyCode.Escape);
        WaitFor(() => TextOf("Counter") == "2");
        Assert.False(IsBubbleShown());
        WaitFor(IsBubbleShown);

        Finish(Objects.Find<GUIIngame>()!.Controller!.CloseAsync());
        RunFor(0.5f);
        Assert.False(IsOpen<GUIIngameTutorialPopup>());

        static bool IsBubbleShown() => Objects.Find<GUIIngameTutorialPopup>() is { Bubble.IsActive: true };
    }

    [Fact]
    public void The_pause_screen_shows_no_best_score_in_the_first_run_of_a_mode()
    {
        StartSafeRun();
        Tap("OnPause");
        Assert.Equal("-", TextOf("LastHighScore"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_double_click_fires_the_gadget_unless_it_is_on_a_control(bool isOnControl)
    {
        var run = StartSafeRun(data => data.GiveGadget());
        Driver.Input.DoubleTap(isOnControl ? GuiActions.PositionOf("OnPause") : Driver.Input.Center);
        RunFor(0.5f);
        Assert.Equal((isOnControl, !isOnControl), (IsOpen<GUIPause>(), run._abilityManager.Gadget.IsActive()));
    }

    [Fact]
    public void Leaving_asks_first_and_the_pause_screen_lists_only_unlocked_abilities()
    {
        var agent = GameState.Me.Settings.SelectedCharacter;
        // Level 0 is unlocked and -1 is locked, so only the first ability may be listed. TextOf
        // throws if it finds more than one text, which would expose a locked one.
        foreach (var (index, skill) in agent.Abilities.Index())
            skill.SetLevel(index == 0 ? 0 : -1);
        // Watching from the start lets the test tell "No", which leaves _end null, from "Yes",
        // which aborts the run.
        Watch(StartSafeRun());
        Tap("OnPause");
        Assert.Equal("GADGET", TextOf("AbilityType"), ignoreCase: true);

        Tap("OnMainMenu");
        Tap("OnNo");
        Assert.Equal((true, null), (IsOpen<GUIPause>(), _end));

        Tap("OnMainMenu");
        Tap("OnYes");
        WaitFor(() => _end != null);
        Assert.Equal(GameEnd.Aborted, _end);
    }

    [Fact]
    public void A_bought_revive_costs_its_price_and_the_next_offer_is_dearer_and_has_no_video()
    {
        var runner = Crash()._character;
        var diamonds = GameState.Me.Inventory.GetHardCurrency();
        Assert.True(IsShown("OnReviveVideo"));
        Assert.StartsWith("5", TextOf("RevivePriceValue"));

        Tap("OnReviveBuy");
        WaitFor(() => IsShown("ReviveComponent"));
        Assert.False(runner.IsCharacterDead());
        Assert.Equal(diamonds - 5, GameState.Me.Inventory.GetHardCurrency());

        // Crash has taken the protection away, so the revived runner dies again and brings up the
        // second offer without further help.
        WaitFor(IsOpen<GUIRevive>);
        RunFor(0.5f);
        Assert.False(IsShown("OnReviveVideo"));
        Assert.StartsWith("10", TextOf("RevivePriceValue"));
        // Without the video button beside it, the buy button moves to the middle of the screen.
        Assert.Equal(Screen.Width / 2f, GuiActions.PositionOf("OnReviveBuy").X, 1f);
    }

    [Fact]
    public void A_watched_video_revives_the_runner_even_if_the_response_to_its_claim_is_lost()
    {
        var runner = Crash()._character;
        Driver.Connection.DisturbNext("advertisement/advertisement_reward", UnreliableConnection.Outcome.ResponseLost);

        Tap("OnReviveVideo");

        // Waiting for either outcome makes a run that ended by mistake fail at the assertion below
        // instead of at the timeout.
        WaitFor(() => IsShown("ReviveComponent") || _end != null);
        Assert.Equal((null, false), (_end, runner.IsCharacterDead()));
        AssertOnlyConnectionErrors();
    }

    [Fact]
    public void The_offer_lasts_five_seconds_in_focus_less_one_for_each_skip()
    {
        Crash();
        // The ten seconds without focus do not count. The skip then takes one of the five seconds,
        // and with the frames spent so far a little under four are left, shown as 3. The offer is
        // therefore still open after 3.1 seconds and gone after 3.7.
        LeaveWindow(seconds: 10);
        Tap("OnSkip");
        Assert.Equal("3", TextOf("RemainingTime"));

        RunFor(3.1f);
        Assert.True(IsOpen<GUIRevive>());
        RunFor(0.6f);
        Assert.Equal(GameEnd.Normal, _end);
    }

    [Fact]
    public void The_offer_waits_for_a_player_who_left_the_window_before_it_opened()
    {
        // The focus is lost before the offer opens, so the countdown must not even begin: the
        // label still reads 5 after ten seconds.
        Crash(hasFocus: false);
        RunFor(10);
        Assert.Equal("5", TextOf("RemainingTime"));

        Driver.Input.HasFocus = true;
        RunFor(5.5f);
        Assert.Equal(GameEnd.Normal, _end);
    }

    [Fact]
    public void The_run_ends_when_a_player_who_cannot_pay_declines_to_buy_diamonds()
    {
        // One diamond less than the first price of 5, so the buy button leads to the shop popup.
        GameState.Me.Inventory.GetItem((uint)Definitions.CurrencyType.HardCurrency)!.Set(4);
        Crash();

        Tap("OnReviveBuy");
        WaitFor(() => GuiActions.IsOpen(nameof(GUIBuyMore)));
        Tap("OnCancel");

        Assert.Equal((GameEnd.Normal, 4), (_end, GameState.Me.Inventory.GetHardCurrency()));
    }

    [Fact]
    public void Escape_declines_the_revive()
    {
        Crash();

        Press(KeyCode.Escape);
        RunFor(0.5f);

        Assert.Equal(GameEnd.Normal, _end);
    }

    [Fact]
    public void The_cross_declines_the_revive_but_takes_no_click_that_was_meant_for_the_run()
    {
        Crash();
        RunFor(0.3f);
        var cross = GuiActions.CenterOf(Gui.Get<GUIRevive>()!.SceneObject.FindInChildren("OnClose")!.Get<BoxCollider2D>()!);
        // The offer is only 0.3 seconds old, so this tap is ignored. The same tap a second later
        // closes it.
        Driver.Input.Tap(cross);
        RunFor(1);
        Assert.True(IsOpen<GUIRevive>());

        Driver.Input.Tap(cross);
        RunFor(0.5f);
        Assert.Equal(GameEnd.Normal, _end);
    }

    /// <param name="hasFocus">Whether the window has the focus when the revive is offered.</param>
    private GameLogicBase Crash(bool hasFocus = true)
    {
        var run = StartSafeRun();
        run._character.SetCharacterProtection(false);
        Watch(run);
        WaitFor(run._character.IsCharacterDead);
        // The focus changes between the death and the offer, so the run itself is played in focus
        // and only the offer meets the window without it.
        Driver.Input.HasFocus = hasFocus;
        WaitFor(IsOpen<GUIRevive>);
        return run;
    }

    /// <summary>
    /// A null result leaves _end null, which cannot be told from a run that is still going on.
    /// </summary>
    private void Watch(GameLogicBase run) => run.GameEndedEvent.AddListener(result => _end = result?.GameEnd);
}
