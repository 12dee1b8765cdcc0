/*
 * Plays short tutorials, put together with a StepListBuilder, at the hub and checks what is
 * logged, which taps still get through and when a tutorial goes on. The constructor first plays
 * the starter steps to their end and then enables the input validator, so each test begins with
 * taps being filtered. A highlight needs an open tutorial popup, which is why most step lists
 * begin with AddShowPopupStep. Tests pass a tutorial that should end to Finish; where it has to
 * hang for a while, they keep or drop its task and let the game go on with Run.
 */
using Korvat.GUIEngine.Components;
using Talvo.Game.Tests.Screens;
using Talvo.GUI;
using Talvo.Tutorials;

namespace Talvo.Game.Tests.Tutorials;

/// <summary>Plays tutorials built from single steps at the hub.</summary>
public sealed class TutorialStepTests : ScreenTest
{
    private readonly StepListBuilder _steps = StepListBuilder.GetBuilder(TutorialType.None);

    public TutorialStepTests()
    {
        var service = ServiceLocator.Get<TutorialService>();
        Finish(service.PerformStarterSteps());
        service.EnableInputValidator();
    }

    /// <summary>
    /// Looked up anew at each use, so after a restart of the game it gives the screen that is open
    /// then and not an object of the previous game.
    /// </summary>
    private static SceneObject Hub => Gui.Get<GUIAgency>()!.SceneObject;

    [Fact]
    public void A_failing_step_is_logged_and_the_tutorial_goes_on()
    {
        // Without a popup step the highlight has to fail. The two waiting steps behind it must not
        // block either, or Finish would never see the end.
        var tutorial = _steps
            .AddHighlightStep(typeof(GUIAgency), "ButtonStart")
            .AddAwaitPopupActionStep()
            .AddWaitForTapStep()
            .AddCompleteStep()
            .Build();
        var completions = 0;
        tutorial.OnCompleted.AddListener(_ => completions++);

        Finish(tutorial.PerformAsync());

        // Assert.Single also proves that the steps after the highlight logged no error of their
        // own.
        Assert.Contains(
            "Highlightling GO: ButtonStart on screen GUIAgency Exception: No tutorial popup is open.",
            Assert.Single(TakeErrors())
        );
        Assert.Equal(1, completions);
    }

    [Fact]
    public void A_highlight_whose_object_is_missing_gives_the_input_back()
    {
        // The object never appears, yet Finish returns: the step gives up by itself after logging
        // the error.
        Finish(_steps.AddShowPopupStep().AddHighlightStep(typeof(GUIAgency), "Missing").Build().PerformAsync());
        Assert.Equal(["Target GameObject not found! Missing"], TakeErrors());

        // ButtonStart was not the target, so this tap starts a run only if the failed step no
        // longer holds the input back.
        Tap("ButtonStart");
        WaitFor(() => GameState.IsRunning);
    }

    [Fact]
    public void The_ring_stays_on_its_object_when_the_window_is_resized()
    {
        Resize(540, 960);
        var tasks = Hub.FindInChildren("sprTasksButton")!.Transform;
        Finish(
            _steps
                .AddShowPopupStep()
                .AddHighlightStep(typeof(GUIAgency), "sprTasksButton", highlightPosition: new(-430, 965))
                .Build()
                .PerformAsync()
        );
        var ring = TutorialPopupController.Instance!.GUI.highlight!.Transform;
        // The offset need not be zero, since highlightPosition places the ring. It only has to
        // stay the same, within 1 unit, when the window turns from portrait to landscape.
        var distance = ring.Position.X - tasks.Position.X;

        Resize(1280, 720);

        Assert.Equal(distance, ring.Position.X - tasks.Position.X, tolerance: 1);
    }

    [Fact]
    public void A_highlight_waits_for_its_object_and_finds_it_again_when_it_is_replaced()
    {
        var playing = _steps.AddShowPopupStep().AddHighlightStep(typeof(GUIAgency), "Late").Build().PerformAsync();
        Run(40, seconds: 0.1f);
        Assert.False(playing.IsCompleted);

        var first = new SceneObject("Late", Hub.Transform);
        Finish(playing);
        // The tutorial has already ended here, so finding the second object of the same name is up
        // to the highlight that outlives it.
        Objects.DestroyNow(first);
        var second = new SceneObject("Late", Hub.Transform);
        Run(2);
        // A highlighted object lies 40 below the popup's Z. The new object having this value shows
        // that it took the place of the destroyed one.
        Assert.Equal(TutorialPopupController.Current!.GUI.Transform.Position.Z - 40, second.Transform.Position.Z);

        Finish(_steps.AddReleaseStep().Build().PerformAsync());
        Assert.Equal(0, second.Transform.LocalPosition.Z);
    }

    [Fact]
    public void Only_the_target_takes_taps_and_a_message_comes_before_it()
    {
        var ranking = GuiActions.PositionOf("LeaderboardButton");
        Finish(_steps.AddShowPopupStep().AddHighlightStep(typeof(GUIAgency), "ButtonStart").Build().PerformAsync());
        var target = GuiActions.PositionOf("ButtonStart");
        var message = ServiceLocator.Get<GUIService>().PopupMessage("Refused", needCloseButton: true);
        Run(2);
        // The target's own position is tapped while the message is open. Staying at the hub shows
        // that the message comes first even for the highlighted button.
        Driver.Input.Tap(target);
        Run(60);
        Assert.True(GameState.IsAtHub);

        Tap("OnOk");
        Finish(message);
        // Hiding the popup does not release the target: the ranking button is still refused, while
        // ButtonStart works.
        Finish(TutorialPopupController.HidePopup());
        Driver.Input.Tap(ranking);
        Run(60);
        Assert.True(GameState.IsAtHub);
        Tap("ButtonStart");
        WaitFor(() => GameState.IsRunning);
    }

    [Fact]
    public void The_validator_allows_only_targets_the_popup_and_enabled_screens()
    {
        Finish(_steps.AddShowPopupStep().Build().PerformAsync());
        var popup = TutorialPopupController.Current!.GUI.goAnim!.GetInChildren<GUIButtonBase>(includeInactive: true)!;
        var (target, other) = (Hub.FindInChildren("ButtonStart")!, Hub.FindInChildren("LeaderboardButton")!);
        GUIButtonBase[] buttons = [popup, target.Get<GUIButtonBase>()!, other.Get<GUIButtonBase>()!];
        // A separate validator, off at first, so the one enabled in the constructor has no say in
        // the answers. The targets of the static TargetHighlighter count for it all the same.
        var validator = new TutorialInputValidator();
        // Gives one letter per button in the order popup, target, other, so "yyn" means that only
        // the other hub button is refused.
        string Allowed() => string.Concat(buttons.Select(button => validator.ValidateOnTap(button) ? 'y' : 'n'));

        var disabled = Allowed();
        validator.IsEnabled = true;
        var enabled = Allowed();
        TargetHighlighter.HighlightTarget(typeof(GUIAgency), target.Name);
        var highlighted = Allowed();
        TargetHighlighter.ReleaseTargets();
        validator.EnableScreen(Gui.Get<GUIAgency>()!);

        // Off, the validator lets all three pass; on, only the popup's button; with a highlight,
        // the target too. Once the target is released and the hub's screen enabled, both hub
        // buttons pass but the popup's does not.
        Assert.Equal(["yyy", "ynn", "yyn", "nyy"], [disabled, enabled, highlighted, Allowed()]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_target_takes_no_tap_while_a_tab_changes_or_a_request_blocks_the_screen(bool changesTab)
    {
        Finish(_steps.AddShowPopupStep().AddHighlightStep(typeof(GUIAgency), "ButtonStart").Build().PerformAsync());
        var target = GuiActions.PositionOf("ButtonStart");
        // Switching off all input stands for the change of tab, and the waiting popup for the
        // request. Either must win over the highlight, which by itself would let the tap through.
        if (changesTab)
            Gui.SetAllInputEnabled(false);
        else
            Finish(ServiceLocator.Get<GUIService>().ShowWaitingPopup());

        Driver.Input.Tap(target);
        Run(60);

        Assert.True(GameState.IsAtHub);
    }

    [Fact]
    public void A_list_cannot_be_scrolled_between_two_popups()
    {
        // No tutorial step is played here. The state between two popups is simply the enabled
        // validator with neither a popup nor a target.
        Finish(MainNavigatorController.Instance!.OnStore(this));
        Run(60);
        var deal = Gui.SceneObject.GetInChildren<GUIStoreItemDisplay>()!.Transform;
        var position = deal.Position;

        Driver.Input.Scroll(new(270, 300), notches: -5);
        Driver.Input.Swipe(System.Numerics.Vector2.UnitY);
        Run(60);

        Assert.Equal(position, deal.Position);
    }

    [Fact]
    public void A_tap_on_the_blackout_ends_its_wait_and_a_click_step_presses_a_button()
    {
        var playing = _steps
            .AddWaitForOpenStep(typeof(GUIAgency))
            .AddShowPopupStep()
            .AddWaitForTapStep()
            .AddHidePopupStep()
            .AddClickButtonStep(typeof(GUIAgency), "ButtonStart")
            .AddWaitForOpenStep(typeof(GUIIngame))
            .Build()
            .PerformAsync();
        // Gives the tutorial time to reach its wait for a tap. If that wait did not hold, the
        // click step could start a run.
        Run(60);
        Assert.True(GameState.IsAtHub);

        Tap("Blackout");
        // The last step waits for the ingame screen, so the task ends only after the click step
        // has really started a run.
        Finish(playing);
        Assert.NotNull(GameState.Run);
    }

    [Fact]
    public void A_waiting_tutorial_does_not_go_on_after_a_restart_of_the_game()
    {
        var tutorial = _steps.AddShowPopupStep().AddHighlightStep(typeof(GUIAgency), "Late").AddCompleteStep().Build();
        // The task is discarded because it is not expected to end.
        MainThread.Post(() => _ = tutorial.PerformAsync());
        Run(10);

        Bootstrapper.RestartGame();
        WaitUntilIdle();
        // The awaited object exists now, so a tutorial that survived the restart would find it and
        // complete. An Elapsed of 0 is the sign that it did not.
        _ = new SceneObject("Late", Hub.Transform);
        Run(10);

        Assert.Equal(0, tutorial.Elapsed);
    }
}
