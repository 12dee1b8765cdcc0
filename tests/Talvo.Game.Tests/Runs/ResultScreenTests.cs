/*
 * Checks what follows the end of a run: submitting the result, the reward and result screens, and
 * the way on to the next level, a restart, the briefing or the hub. Most tests end a real run
 * through PlayCampaign or PlayEndless and tap buttons on the screen that opens. Others build a
 * GameResult by hand and show it through ResultFactory, which allows exact rewards, stars and
 * scores. Screens open over several steps, so a test has to wait for a view or for GameState
 * before it reads fields or taps.
 */
using System.Numerics;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Balance;
using Talvo.Character;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Objectives;
using Talvo.Sounds;

namespace Talvo.Game.Tests.Runs;

/// <summary>The result screens after real runs, used with real taps.</summary>
public sealed class ResultScreenTests : GameTest
{
    private static int Coins => GameState.Me.Inventory.GetSoftCurrency();
    /// <summary>
    /// Can be read only while a run exists and its mode has level data, so callers wait for
    /// IsRunning first.
    /// </summary>
    private static uint PlayedLevel => GameState.Run!._gameData.GameMode.LevelData!.ID;

    [Fact]
    public void A_lost_level_can_be_repeated_and_a_won_one_levels_the_player_up_and_leads_to_the_next()
    {
        PlayCampaign();
        GameState.Run!.EndGame(GameEnd.Normal);
        WaitFor(() => GuiActions.IsOpen(nameof(GUIResults)));
        // The screen is open before its buttons are shown, so being open is not enough to check
        // them.
        WaitFor(View<GUIResults>().Fields.DataRow.ButtonsComponent.IsVisible);
        Assert.True(GameState.IsResultReady);
        // After a lost level the next button cannot be located at all, which shows up as an
        // exception and not as a disabled button.
        Assert.Throws<InvalidOperationException>(() => GuiActions.PositionOf("OnNext"));

        LeaveResult("OnRestart");
        WaitFor(() => GameState.IsRunning);
        Assert.Equal(RequestBodies.FirstLevel, PlayedLevel);

        GameState.Run!._gameData.AbilityData.ScoreMultiplier = 1.5f;
        GameState.Run._objectiveManager.OnEvent(ObjectiveKeys.ActionScore, 2_000_000);
        ReachAllStars();
        WaitFor(() => GuiActions.IsOpen(nameof(GUILevelUp)));
        Run(30);
        // The level-up screen comes before the results, which are not ready until it has been
        // dismissed.
        Press(KeyCode.Escape);
        WaitFor(() => GameState.IsResultReady);
        // The score event is worth 2,000,000 x 1.5 = 3,000,000. The 1,500 to 3,000 on top leave
        // room for distance: the 1000 raised by ReachAllStars would make 1,500 at the same
        // multiplier, and the runner also covers some ground itself.
        Assert.InRange(GameState.Me.PlayerStats.MaxScore, 3_001_500, 3_003_000);
        var view = View<GUIResults>();
        Assert.EndsWith(", mission 1", view.Fields.DataRow.Episode_Title.AsString());
        // Both sides are sorted by item ID, so the rows must match the changed items in ID and
        // amount but may appear in any order.
        Assert.Equal(
            ((GameResult)GameState.Result!).InventoryChanges!.GetAllChangedItems().OrderBy(item => item.Key),
            view.ItemList.Select(row => KeyValuePair.Create(row.ItemModel!.BalanceData!.ID, row.ItemModel.Amount)).OrderBy(item => item.Key)
        );
        LeaveResult("OnNext");
        WaitFor(() => GameState.IsRunning);
        Assert.Equal(RequestBodies.FirstLevel + 1, PlayedLevel);
        Assert.Null(GameState.Run!._gameData.GameMode.JustCompletedLevelData);

        GameState.Run!.EndGame(GameEnd.Normal);
        LeaveResult("OnContinue");
        WaitFor(() => GameState.IsAtBriefing);
    }

    [Fact]
    public void The_player_reaches_the_hub_when_a_screen_after_a_run_cannot_open()
    {
        WaitUntilReady();
        var gui = ServiceLocator.Get<GUIManager>();
        (string View, string? Button)[] cases =
        [
            (nameof(GUIWaitingPopup), null),
            (nameof(GUIResults), null),
            (nameof(GUIStartLevel), "OnContinue"),
            (nameof(GUILoading), "OnRestart"),
        ];
        // A case without a button fails a screen that opens by itself when the run ends. A case
        // with a button fails the screen which that button leads to.
        foreach (var (view, button) in cases)
        {
            PlayCampaign();
            if (button == null)
                gui.ScreenOpened.AddListener(FailOnce);
            GameState.Run!.EndGame(GameEnd.Normal);
            if (button != null)
            {
                WaitFor(() => GameState.IsResultReady);
                // Listening starts only once the result is ready, so an earlier opening of the
                // same view cannot use up the single failure.
                gui.ScreenOpened.AddListener(FailOnce);
                LeaveResult(button);
            }

            // If the waiting popup fails, the result is still submitted and shown.
            if (view != nameof(GUIWaitingPopup))
            {
                Assert.StartsWith("Loading did not work", WaitForMessage());
                ConfirmMessage();
                WaitFor(() => GameState.IsAtHub);
            }
            else
                WaitForResult();
            Assert.NotEmpty(TakeErrors());

            void FailOnce(GUIBase opened)
            {
                if (opened.GetType().Name != view)
                    return;
                // The listener removes itself before it throws, so later openings succeed,
                // including those in the next case.
                gui.ScreenOpened.RemoveListener(FailOnce);
                throw new InvalidOperationException($"{view} cannot open.");
            }
        }
    }

    [Fact]
    public void The_menus_backdrop_takes_the_place_of_a_run_and_its_HUD()
    {
        PlayCampaign();
        var backdrop = ServiceLocator.Get<GUIManager>().FullscreenBg!;
        var hud = View<GUIIngameBase>();
        Assert.Equal((false, true), (backdrop.IsActive, hud.IsActive()));

        GameState.Run!.EndGame(GameEnd.Normal);
        WaitFor(() => GameState.Run == null);

        // The HUD may be destroyed together with the run, so its existence is checked before its
        // activity is read.
        Assert.Equal((true, false), (backdrop.IsActive, hud.Exists() && hud.IsActive()));
    }

    [Fact]
    public void The_menu_music_starts_quietly_only_before_the_fanfare_of_a_level()
    {
        WaitUntilIdle();
        var music = ServiceLocator.Get<MusicManager>().InMenuMusicPlayer.MainAudioSource;
        (GmBase? Mode, GameEnd End, float Volume)[] cases =
        [
            (null, GameEnd.Normal, 0),
            (null, GameEnd.Aborted, 1),
            (FreeRuns.Endless(GameEnvironmentType.Venice), GameEnd.Normal, 1),
        ];
        foreach (var (mode, end, volume) in cases)
        {
            var run = StartFreeRun(seed: 1, mode: mode);
            run.EndGame(end);
            // The volume is read directly after EndGame without a step in between, so this is the
            // value the music starts with and not one it has faded to.
            Assert.Equal(volume, music.Volume);
            EndFreeRun(run);
        }
    }

    [Fact]
    public void The_winner_runs_on_until_the_results_open()
    {
        PlayCampaign();
        ReachAllStars();
        Run(60);
        // The distance is taken 60 steps after the win, so the growth over the next 30 steps can
        // only come from a runner who is still moving.
        var distance = GameState.Distance;

        Run(30);

        Assert.InRange(GameState.Distance - distance, 1, 5);
    }

    [Fact]
    public void The_first_win_of_the_last_level_opens_its_suitcase_and_announces_hard_mode()
    {
        WaitUntilIdle();
        var campaign = ServiceLocator.Get<GameModeService>().CreateCampaign(RequestBodies.Campaign);
        // The same gems serve as level reward and as suitcase content, so the title of the reward
        // screen has to tell the two apart.
        Dictionary<uint, int> gems = new() { [(uint)CurrencyType.HardCurrency] = 5 };
        var screen = ResultFactory.CreateResultController(
            new GameResult
            {
                Stats = [],
                GmEpisode = campaign,
                LevelData = campaign.LevelDatas[^1],
                CharacterSkinID = (uint)CharacterSkinType.Rennik1,
                Stars = 1,
                InventoryChanges = new()
                {
                    SeparatedChangedItems =
                    {
                        [InventoryChangeType.FirstLevelReward] = gems,
                        [InventoryChangeType.CollectedBoxContent] = gems,
                    },
                },
            }
        );

        // The response is not awaited, because it depends on screens that this test has to confirm
        // itself.
        _ = screen.WaitForResponse();
        WaitFor(() => GuiActions.IsOpen(nameof(GUIRewardAnim)));
        Run(90);
        Assert.Equal("Found in a suitcase", View<GUIRewardAnim>().Fields.DataRow.Title.AsString());
        ConfirmMessage();

        Assert.StartsWith("Hard mode is open.", WaitForMessage());
        ConfirmMessage();
        WaitFor(() => GameState.IsResultReady);
    }

    [Fact]
    public void A_level_leads_to_the_next_one_if_it_has_stars_in_the_difficulty_that_was_played()
    {
        WaitUntilIdle();
        var episode = ServiceLocator.Get<GameModeService>().CreateCampaign(RequestBodies.Campaign).EpisodeData!;
        var level = ServiceLocator.Get<BalanceService>().Levels.Get(RequestBodies.FirstLevel);
        // The normal stars are 3 in each case, so the second case proves that they do not open the
        // way on when hard was played without a hard star.
        foreach (
            var (difficulty, hardStars, leadsOn) in new[]
            {
                (LevelDifficulty.Normal, 0, true),
                (LevelDifficulty.Hard, 0, false),
                (LevelDifficulty.Hard, 1, true),
            }
        )
        {
            GameState.Me.Progress.AddProgress(
                new()
                {
                    [ServerFields.EPISODE_ID] = episode.ID,
                    [ServerFields.LEVEL_ID] = level.ID,
                    [ServerFields.NORMAL_STAR] = 3,
                    [ServerFields.HARD_STAR] = hardStars,
                }
            );
            var screen = ResultFactory.CreateResultController(
                new GameResult
                {
                    Stats = [],
                    GmEpisode = new GmCampaign(episode, level, difficulty),
                    LevelData = level,
                    CharacterSkinID = (uint)CharacterSkinType.Rennik1,
                }
            );
            Finish(screen.ShowAsync(alignZpos: true));
            var fields = View<GUIResults>().Fields.DataRow;
            Assert.Equal((leadsOn, !leadsOn), (fields.NextButtons.IsVisible(), fields.AgainButton.IsVisible()));
            // View expects a single open screen of its type, so each case closes its own before
            // the next one opens another.
            Finish(screen.CloseAsync());
        }
    }

    [Fact]
    public void Coins_from_a_suitcase_are_listed_apart_from_those_of_the_run()
    {
        WaitUntilIdle();
        var weekly = ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!.LiveOpsEndlessData;
        var screen = ResultFactory.CreateResultController(
            new GameResultEndless
            {
                Stats = [],
                GmEndlessEvent = new(weekly),
                InventoryChanges = new()
                {
                    SeparatedChangedItems =
                    {
                        [InventoryChangeType.EndlessReward] = new() { [(uint)CurrencyType.SoftCurrency] = 162 },
                        [InventoryChangeType.CollectedBoxContent] = new() { [(uint)CurrencyType.SoftCurrency] = 60 },
                    },
                },
            }
        );
        Finish(screen.ShowAsync(alignZpos: true));
        WaitFor(() => GameState.IsResultReady);

        // Both amounts are the same currency, yet they must stay two rows, 162 and then 60, and
        // not merge into 222. Only the second one shows the suitcase.
        Assert.Equal(
            [(162, false), (60, true)],
            View<GUIResultsEndless>().ItemList.Select(row => (row.ItemModel!.Amount, row.Suitcase.SceneObject!.IsActive))
        );
    }

    [Fact]
    public void The_league_plates_tell_which_targets_the_best_score_has_reached()
    {
        WaitUntilIdle();
        var weekly = ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!.LiveOpsEndlessData;
        var leagues = ServiceLocator.Get<BalanceService>().EndlessLeague.SortedData;
        // Needs at least three leagues. The first has none below it and the last none above, so
        // their plates lack the marker for that side.
        var (first, middle, last) = (leagues[0], leagues[2], leagues[^1]);
        // The middle league is tested on both sides of its minimum: one point less is not secure,
        // the exact minimum is. The promotion score likewise counts as soon as it is equalled.
        foreach (
            var (league, best, expected) in new[]
            {
                (first, 0, "PromotionNotSecure HasMoreLeague"),
                (middle, middle.MinimumScore - 1, "YourLeagueNotSecure PromotionNotSecure HasMoreLeague"),
                (middle, middle.MinimumScore, "YourLeagueSecure PromotionNotSecure HasMoreLeague"),
                (middle, middle.PromoteScore, "YourLeagueSecure PromotionSecure HasMoreLeague"),
                (last, last.PromoteScore, "YourLeagueSecure NoMoreLeague"),
            }
        )
        {
            var mode = new GmEndlessEvent(weekly, new(league, [], GameState.Me, weekly));
            var screen = ResultFactory.CreateResultController(
                new GameResultEndless
                {
                    Stats = [],
                    GmEndlessEvent = mode,
                    LastScore = best,
                }
            );
            Finish(screen.ShowAsync(alignZpos: true));
            var fields = View<GUIResultsEndless>().Fields.DataRow;
            // Names ending in "NotSecure" match as well, so both states of each target are
            // covered. The visible names are joined in field order, which the expected strings
            // have to follow.
            var markers = fields.Fields.Where(name => name.EndsWith("Secure") || name.EndsWith("MoreLeague"));
            Assert.Equal(expected, string.Join(' ', markers.Where(name => ((DataField)fields[name]!).IsVisible())));
            Finish(screen.CloseAsync());
        }
    }

    [Fact]
    public void The_back_key_during_the_intro_leads_to_the_hub()
    {
        PlayEndless(actionScore: 500);
        WaitForResult();
        Run(10);

        Press(KeyCode.Escape);

        WaitFor(() => GameState.IsAtHub);
        // Keeps the game going after the hub is reached, so that whatever the interrupted intro
        // left pending still runs within this test.
        Run(240);
    }

    [Fact]
    public void The_bonus_video_pays_once_and_replaces_the_interstitial()
    {
        List<string> interstitials = [];
        PlayEndless(actionScore: 500);
        EventLocator.Find<GUIEvents>().ShowInterstitialAd.AddListener(Record);
        LeaveResult("OnRestart");
        // Restarting after the first run shows the one interstitial. The list is checked again at
        // the end, when leaving after the bonus video must not have added a second.
        Assert.Equal(["PostRun"], interstitials);
        WaitFor(() => GameState.IsRunning);
        GameState.Run!.EndGame(GameEnd.Normal);
        WaitForResult();
        // Taken after the result has arrived, so the rewards of the run are already included and
        // the difference is the bonus alone.
        var before = Coins;

        TapOnResult("OnGetBonusReward");
        WaitFor(() => Coins != before);

        Assert.Equal(before + (int)ServiceLocator.Get<BalanceService>().General[General.EndGameVideoReward].Value, Coins);
        Assert.False(View<GUIResultsEndless>().Fields.DataRow.OnGetBonusReward.IsVisible());
        Run(300);
        LeaveResult("ButtonMainMenu");
        WaitFor(() => GameState.IsAtHub);
        Assert.Single(interstitials);

        Task Record(string placement)
        {
            interstitials.Add(placement);
            return Task.CompletedTask;
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    public void The_bonus_flies_to_the_card_of_its_item_which_counts_up(int earned)
    {
        PlayEndless(actionScore: 500);
        WaitFor(() => GameState.IsResultReady);
        var cards = View<GUIResultsEndless>().ItemList;
        // Overwrites the cards with a known amount, so the card must end at the bonus alone for 0
        // and at 7 plus the bonus for 7.
        ServiceLocator.Get<GUIService>().SetRewardList(new Dictionary<uint, int> { [(uint)CurrencyType.SoftCurrency] = earned }, cards);

        TapOnResult("OnGetBonusReward");
        WaitFor(() => GuiActions.IsOpen(nameof(GUIRewardAnim)));
        // The transform is fetched while the popup is open, because View cannot find it after it
        // has closed. Its position is read right after closing, when the flight has ended.
        var flyer = View<GUIRewardAnim>().SectionAnimation.targetTransform;
        WaitFor(() => !GuiActions.IsOpen(nameof(GUIRewardAnim)));
        var distance = Vector2.Distance(flyer.Position.AsVector2(), cards[0].Slot.SceneObject!.Transform.Position.AsVector2());
        var total = earned + (int)ServiceLocator.Get<BalanceService>().General[General.EndGameVideoReward].Value;
        WaitFor(() => cards[0].Slot.IsVisible() && cards[0].ItemModel!.Amount == total);

        Assert.InRange(distance, 0, 1);
    }

    [Fact]
    public void The_player_can_leave_as_soon_as_the_bonus_has_arrived()
    {
        PlayEndless(actionScore: 500);
        TapOnResult("OnGetBonusReward");
        WaitFor(() => GuiActions.IsOpen(nameof(GUIRewardAnim)));
        WaitFor(() => !GuiActions.IsOpen(nameof(GUIRewardAnim)));
        LeaveResult("ButtonMainMenu");
        WaitFor(() => GameState.IsAtHub);
    }

    [Fact]
    public void A_bonus_video_blocks_the_other_buttons_and_is_offered_again_if_it_is_closed_early()
    {
        PlayEndless(actionScore: 500);
        TapOnResult("OnGetBonusReward");
        WaitFor(() => GuiActions.IsOpen(nameof(GUIPlaceholderVideo)));
        var results = View<GUIResultsEndless>();
        // The handler is called directly, since the video covers the button. The result that still
        // exists afterwards shows that no restart took place.
        _ = results.Fields.DataRow.OnRestart.OnClick(this);
        Press(KeyCode.Escape);
        WaitForMessage();
        ConfirmMessage();

        Assert.NotNull(GameState.Result);
        WaitFor(() => results.Fields.DataRow.OnGetBonusReward.IsVisible());
        LeaveResult("ButtonMainMenu");
        WaitFor(() => GameState.IsAtHub);
    }

    [Fact]
    public void The_ranking_shows_the_player_between_the_nearest_rivals()
    {
        var mode = PlayEndless(actionScore: 500);
        WaitForResult();
        var me = GameState.Me;
        (int Players, int Rank, string Shown)[] cases =
        [
            (10, 1, "1 2 3"),
            (10, 5, "4 5 6"),
            (10, 10, "8 9 10"),
            (2, 2, "1 2"),
            (1, 1, "1"),
            (5, 0, ""),
        ];
        foreach (var (players, rank, shown) in cases)
        {
            // Rivals get negative IDs, so only the record at the given rank belongs to the player.
            // With 10 players and rank 5 the rows are 4, 5 and 6; at either end the window shifts
            // inwards, so rank 1 shows 1, 2 and 3. Rank 0 matches no record, and the list stays
            // empty.
            var records = Enumerable
                .Range(1, players)
                .Select(place => new EndlessLeaderboardRecord(place == rank ? me.ID : -place, 100 - place, 0, 0, 0, 0));
            EventLocator
                .Find<EndlessLeaderboardEvents>()
                .LeaderboardArriveSuccess.Raise(new(mode.GetLeague()!, [.. records], me, mode.LiveOpsEndlessData));
            // No step is run after the event, so the list has to be filled while the event is
            // being raised.
            Assert.Equal(shown, string.Join(' ', View<GUIResultsEndless>().UserList.Select(row => row.Rank.AsString())));
        }
    }

    [Fact]
    public void A_run_that_ends_while_the_server_is_down_is_submitted_once_when_it_is_back()
    {
        PlayCampaign();
        var before = Coins;
        // The server goes down before the win, so the very first submission fails.
        Driver.Server.Stop();
        ReachAllStars();
        // Confirming the message tries again. The first retry still meets a stopped server and
        // brings the same message back; before the second one the server is started, so that it
        // succeeds.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            Assert.Equal("You are offline. Please check your connection!", WaitForMessage());
            Assert.Null(GameState.Result);
            if (attempt == 1)
                Driver.Server.Start();
            ConfirmMessage();
        }

        var rewards = Assert.IsType<GameResult>(WaitForResult()).InventoryChanges!.GetAllChangedItems();
        var inClient = Amounts();
        // A result submitted twice would add the reward twice and break this sum.
        Assert.Equal(before + rewards[(uint)CurrencyType.SoftCurrency], Coins);

        RestartProgram();
        WaitUntilReady();
        // The restarted program has to load its inventory anew, so equal amounts show that the
        // rewards were stored and not just displayed.
        Assert.Equal(inClient, Amounts());
        AssertOnlyConnectionErrors();

        int[] Amounts() => [.. rewards.Keys.Select(id => GameState.Me.Inventory.GetItem(id)!.Amount)];
    }

    /// <summary>
    /// Throws if no screen or more than one of this type is open, so callers wait for the screen
    /// first.
    /// </summary>
    private static T View<T>() => ServiceLocator.Get<GUIManager>().OpenAllGUIs.OfType<T>().Single();

    /// <summary>
    /// Reports the distance through the event that a run listens to, which wins a level without
    /// running that far.
    /// </summary>
    private static void ReachAllStars() => EventLocator.Find<CharacterEvents>().DistanceTaken.Raise(1000);

    /// <summary>
    /// Returns as soon as the run has ended, before the result is submitted or shown, so callers
    /// have to wait for it themselves. The leaderboard is refreshed before the start, and the
    /// returned mode gives access to its league.
    /// </summary>
    private GmEndlessEvent PlayEndless(int actionScore)
    {
        WaitUntilIdle();
        var mode = ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!;
        Finish(mode.RefreshLeaderboard());
        Assert.True(Finish(MainNavigatorController.Instance!.InstantEndlessGameStart()));
        GameState.Run!._objectiveManager.OnEvent(ObjectiveKeys.ActionScore, actionScore);
        GameState.Run.EndGame(GameEnd.Normal);
        return mode;
    }
}
