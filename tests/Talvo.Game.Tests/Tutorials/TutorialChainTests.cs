/*
 * Drives a new player through the whole tutorial chain under varied conditions: window sizes,
 * disabled tutorials, restarts, random input, and slow, refused or lost responses. Tests step
 * through prompts with the base class's PlayUntil, NextPrompt and Follow, and disturb the game
 * through the driver's connection, server and input. PlayThrough holds the common path for
 * connection trouble: it applies the trouble only after the first run and removes it before
 * checking. Several tests end in AssertTrained, which restarts the program first, so it judges
 * what was saved and not what was in memory.
 */
using System.Numerics;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.GUI;
using Talvo.Tutorials;
using static Talvo.Automation.UnreliableConnection;

namespace Talvo.Game.Tests.Tutorials;

/// <summary>
/// Plays all tutorials from the age gate to the last step. ./soak tutorials interrupts every step instead of only a few.
/// </summary>
public sealed class TutorialChainTests : NewcomerTest
{
    /// <summary>The offer, two ranks, two skill levels, the achievement and the briefcase.</summary>
    private const int PurchaseCount = 7;

    /// <summary>
    /// These five paths carry all seven purchases, because some of them are requested more than
    /// once.
    /// </summary>
    private static readonly string[] Purchases =
    [
        "inventory/buy_special_offer",
        "inventory/buy_character",
        "inventory/upgrade_item",
        "obj/claim_achievement",
        "inventory/buy_item",
    ];

    [Fact]
    public void A_new_player_who_follows_the_prompts_reaches_the_free_hub()
    {
        // The prompt is held back unanswered, so the run's restrictions can be checked while the
        // step is still waiting.
        var first = PlayUntil("FieldTraining-gadget");
        Assert.True(GameState.Run is { DoNotPause: true, DoNotSpawnPowerup: true });
        Assert.Throws<InvalidOperationException>(() => GuiActions.PositionOf("OnPause"));
        // Both values are read before the icon selection step, so that the end of the test can
        // tell that the player's choice replaced them.
        var (icon, nameTag) = (GameState.Me.Settings.SelectedIcon, GameState.Me.Settings.SelectedNameTag);
        Follow(first);
        PlayUntil("IconSelection-ButtonMainMenu");
        // PositionOf throws for a button that cannot be tapped, so the call alone is the check.
        _ = GuiActions.PositionOf("ButtonMainMenu");
        Assert.Throws<InvalidOperationException>(() => GuiActions.PositionOf("OnRestart"));
        Follow(PlayUntil("FieldTraining2-ButtonStart"));
        Assert.Null(ServiceLocator.Get<GameMode.EndlessLeaderboardService>().LastScore);

        PlayToFreeHub();

        AssertTrained();
        Assert.NotEqual(icon, GameState.Me.Settings.SelectedIcon);
        Assert.NotEqual(nameTag, GameState.Me.Settings.SelectedNameTag);
        Driver.Input.Tap(GuiActions.PositionOf("ButtonStart"));
        WaitFor(() => GameState.IsRunning);
        Assert.True(GameState.Run is { DoNotPause: false, DoNotSpawnPowerup: false, NeverShowRevivePopup: false });
    }

    [Fact]
    public void The_tutorial_popup_covers_neither_the_loading_screen_nor_a_claimed_reward()
    {
        // Respond only makes the input. Follow would run the game until its task ends, and the
        // view to be checked could have closed by then.
        PlayUntil("FieldTraining-ButtonStart").Respond!(Driver.Input);
        AssertUncovered<GUILoading>(fadeFrames: 0);
        PlayUntil("ClaimAchievement-TutorialAchievement").Respond!(Driver.Input);
        AssertUncovered<GUIRewardAnim>(fadeFrames: 15);
    }

    [Theory]
    [InlineData(1920, 1010, false)]
    [InlineData(450, 974, true)]
    public void All_tutorials_can_be_played_with_the_mouse_alone_in_a_wide_window_and_with_keys_in_a_narrow_one(
        int width,
        int height,
        bool usesKeys
    )
    {
        Driver.Input.Size = (width, height);
        // This replaces the newcomer from the base constructor, who always uses keys.
        Newcomer = new(Driver.Input, usesKeys);

        PlayToFreeHub();

        // 4095 is 2^12 - 1: the lowest twelve flags are set, and no others.
        Assert.Equal(4095UL, GameState.Me.Settings.TutorialFlags);
    }

    /// <summary>
    /// The values come sorted, and the range drops the lowest and the highest, so the cases are
    /// those in between.
    /// </summary>
    public static TheoryData<TutorialType> EachTutorial => [.. Enum.GetValues<TutorialType>()[1..^1]];

    [Theory]
    [MemberData(nameof(EachTutorial))]
    public void A_player_for_whom_one_tutorial_is_switched_off_completes_the_others(TutorialType disabled)
    {
        Driver.AutoPlay.SkipsCinematics = true;
        Driver.Server.EnabledTutorials = AllTutorials & ~disabled;

        PlayToFreeHub();

        Assert.DoesNotContain(Prompts, prompt => prompt.StartsWith($"{disabled}-"));
        // The full set is expected here, so the flag of the disabled tutorial must be set as well.
        Assert.Equal(TutorialService.AllTutorials, GameState.Me.Settings.TutorialFlags);
        Driver.Input.Tap(GuiActions.PositionOf("ButtonStart"));
        WaitFor(() => GameState.IsRunning);
    }

    /// <summary>Each step is interrupted once: while it is shown, or right after the player has made its input.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_program_that_is_ended_during_a_step_goes_on_after_the_next_start(bool afterInput)
    {
        // A soak run interrupts at each new prompt name, a normal run at every ninth.
        var interval = Soak.Rounds(0) > 0 ? 1 : 9;
        HashSet<string> seen = [];
        while (NextPrompt() is { } prompt)
        {
            // Add returns false for a name seen before. Without that, the step that comes back
            // after a restart would be interrupted again and the loop would not end. With an
            // interval of 9, the restarts fall on the 9th, 18th and 27th distinct names.
            var restarts = seen.Add(prompt.Name) && seen.Count % interval == 0;
            if (afterInput || !restarts)
                Follow(prompt);
            if (restarts)
                RestartProgram();
        }

        AssertTrained();
    }

    /// <summary>Without the saved flags, only what the player owns shows how far the tutorials have come.</summary>
    [Theory]
    [InlineData(TutorialType.None, "CharacterUnlock-GoAnim", "CharacterUnlock-ButtonInventory")]
    [InlineData(TutorialType.None, "FieldTraining-ButtonOk", "FieldTraining-ButtonAgency")]
    [InlineData(TutorialType.SkillUpgrade1, "FieldTraining-ButtonOk", "FieldTraining-ButtonAgency")]
    public void A_purchase_whose_flag_was_not_saved_is_not_asked_for_again(TutorialType disabled, string lastPrompt, string nextPrompt)
    {
        Driver.Server.EnabledTutorials = AllTutorials & ~disabled;
        Follow(PlayUntil("BundlePurchase"));
        // Purchases still go through while the settings are refused, so the server knows what the
        // player owns but not which tutorial is done.
        Driver.Connection.ChooseOutcome = path => path == "account/update_settings" ? Outcome.Refused : Outcome.Sent;
        Follow(PlayUntil(lastPrompt));

        // The refusals must end before the restart, so that the next start works with a normal
        // connection.
        Driver.Connection.ChooseOutcome = null;
        RestartProgram();

        Assert.Equal(nextPrompt, NextPrompt()!.Name);
        AssertOnlyRefusals();
    }

    /// <summary>Input continues during the transitions between steps, where a gap in the input blocking would let it through.</summary>
    [Fact]
    public void Random_taps_drags_and_keys_do_not_lead_out_of_the_tutorials()
    {
        for (var round = 0; round < Soak.Rounds(1); round++)
        {
            // The round number is the seed, so a failing round can be repeated with the same
            // random sequence.
            Random random = new(round);
            RestartProgram(whileStopped: EmptyDataFolder);
            Follow(PlayUntil("Ingame-Start"));
            while (NextPrompt() is { } prompt)
            {
                // The input is made without waiting for its effect, so the random input below
                // falls into the transition to the next step.
                prompt.Respond?.Invoke(Driver.Input);
                // Completion is checked before each input, so the random input stops as soon as
                // the last skill upgrade is done, even within the 40.
                for (var i = 0; i < 40 && !ServiceLocator.Get<TutorialService>().IsCompleted(TutorialType.SkillUpgrade2); i++)
                    MakeRandomInput(random);
            }
            AssertTrained();
        }
    }

    [Fact]
    public void A_slow_server_stops_no_tutorial()
    {
        // Set before PlayThrough, the delay covers the first run too.
        Driver.Connection.MaxDelay = 8;
        PlayThrough(chooseOutcome: null);
    }

    [Fact]
    public void A_refused_purchase_or_score_leads_back_to_its_button()
    {
        var attempts = 0;
        string[] endpoints = [.. Purchases, "endless_event/send_score"];

        // The counter moves only for the listed paths, and one counter serves them all: attempt 0
        // is refused, 1 is sent, 2 is refused. This pairs up only if a refused request is repeated
        // before another listed one is made.
        PlayThrough(path => endpoints.Contains(path) && attempts++ % 2 == 0 ? Outcome.Refused : Outcome.Sent);

        // Seven purchases and one score, each refused once and sent once, make 16 attempts.
        Assert.Equal(2 * (PurchaseCount + 1), attempts);
        AssertOnlyRefusals();
    }

    [Fact]
    public void The_first_response_to_each_request_can_be_lost_without_a_restart()
    {
        Dictionary<string, int> attempts = [];
        var restarts = 0;
        GameService.OnWillRestartApp.AddListener(Count);

        PlayThrough(LoseEverySecond);

        // A path that was never requested would leave its lost response untested.
        Assert.Empty(Purchases.Append("endless_event/send_score").Except(attempts.Keys));
        Assert.Equal(0, restarts);
        Assert.DoesNotContain(TakeErrors(), error => error.Contains("Exception"));
        GameService.OnWillRestartApp.RemoveListener(Count);

        void Count() => restarts++;

        Outcome? LoseEverySecond(string path)
        {
            // Paths are counted separately, so the first and third request to a path lose their
            // response, and the second and fourth are sent normally.
            attempts[path] = attempts.GetValueOrDefault(path) + 1;
            return attempts[path] % 2 == 1 ? Outcome.ResponseLost : Outcome.Sent;
        }
    }

    /// <summary>Waits for the view, and checks every frame until it closes.</summary>
    /// <param name="fadeFrames">For how many frames the popup may still fade out.</param>
    private void AssertUncovered<TView>(int fadeFrames)
        where TView : GUIScreen
    {
        var gui = ServiceLocator.Get<GUIManager>();
        WaitFor(() => gui.Get<TView>() != null);
        // The fade frames pass before the first check, then one frame passes between checks. A
        // missing popup instance gives null, which counts as not active.
        for (Run(fadeFrames); gui.Get<TView>() != null; Run())
            Assert.NotEqual(true, TutorialPopupController.Instance?.IsActive());
    }

    private void AssertOnlyRefusals() =>
        Assert.All(TakeErrors(), error => Assert.StartsWith("Network error. Status code: InternalServerError", error));

    /// <summary>
    /// Call this only while the program is stopped. Clearing the prompts also restarts the count
    /// that NextPrompt limits to MaxPrompts.
    /// </summary>
    private void EmptyDataFolder()
    {
        Directory.Delete(Driver.DataFolder, recursive: true);
        Directory.CreateDirectory(Driver.DataFolder);
        Prompts.Clear();
    }

    private void MakeRandomInput(Random random)
    {
        var input = Driver.Input;
        // Of the ten kinds, 0 is a key, 1 a drag, 2 a scroll, and 3 to 9 are taps, so about 70% of
        // the input is taps.
        var kind = random.Next(10);
        if (kind == 0)
            input.Press(random.GetItems([KeyCode.Escape, KeyCode.Space, KeyCode.Return, KeyCode.Left, KeyCode.Right], 1)[0]);
        else if (kind == 1)
            input.Drag(Pixel(), Pixel(), frames: 6);
        else if (kind == 2)
            input.Scroll(Pixel(), notches: -5);
        else
            input.Tap(Pixel());
        // A drag lasts several frames, so the next input has to wait for its end.
        WaitFor(() => !input.IsBusy);
        Run();

        Vector2 Pixel() => new(random.Next(input.Size.Width), random.Next(input.Size.Height));
    }

    /// <summary>
    /// The outcomes apply from the end of the first run on, and are reset before AssertTrained
    /// restarts the program.
    /// </summary>
    private void PlayThrough(Func<string, Outcome?>? chooseOutcome)
    {
        PlayUntil("Ingame-End");
        Driver.Connection.ChooseOutcome = chooseOutcome;
        PlayToFreeHub();
        Driver.Connection.ChooseOutcome = null;
        AssertTrained();
    }

    private void AssertTrained()
    {
        // After the restart, any prompts that are left are followed before the checks.
        RestartProgram();
        PlayToFreeHub();
        var agent = GameState.Me.Inventory.GetCharaterSkin((uint)CharacterSkinType.Rennik1)!;
        Assert.Equal(4095UL, GameState.Me.Settings.TutorialFlags);
        Assert.Equal((1, 1), (agent.CurrentLevelIndex, agent.Abilities[2].CurrentLevelIndex));
        Assert.Equal(0, GameState.Me.Inventory.GetItemAmount((uint)CurrencyType.TutorialBoxCurrency));
        // Exactly one claimed achievement also shows that a repeated request did not claim a
        // second one.
        Assert.Equal(
            1,
            ServiceLocator.Get<AchievementService>().GetAchievements().Count(entry => entry.State == Achievement.STATE_CLAIMED)
        );
    }
}
