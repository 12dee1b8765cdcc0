/*
 * Checks how the game presents rewards, level-ups, interstitial videos and the loading screen. The
 * tests call GUIService directly or start a purchase, then advance the game in steps with the
 * inherited Run, WaitFor and Finish until a view appears or a task ends. Results are compared with
 * the balance tables, the wallet and the player on the server. Calls that wait for the player are
 * started without being finished, because the test itself has to press the key or button that lets
 * them go on.
 */
using System.Globalization;
using System.Numerics;
using Korvat.GUIEngine;
using Talvo.Balance.Data;
using Talvo.Events;
using Talvo.Game.Tests.Store;
using Talvo.GUI;

namespace Talvo.Game.Tests.Shell;

public sealed class RewardTests : StoreTest
{
    private const uint Coins = (uint)CurrencyType.SoftCurrency;

    /// <summary>
    /// The service is looked up at each access, so a test that restarts the program gets the
    /// current instance and not one from before the restart.
    /// </summary>
    private static GUIService Service => ServiceLocator.Get<GUIService>();
    /// <summary>
    /// Slot 1 is read anew at each access. A test that needs the same deal before and after a
    /// purchase has to keep it in a local.
    /// </summary>
    private static DailyDealData FreeDeal => ServiceLocator.Get<DailyDealService>().GetDailyDealBySlot(1)!.DailyDealData;

    [Fact]
    public void One_item_flies_unless_it_is_a_currency_pack_or_a_deal_that_can_be_doubled()
    {
        // A deal whose first price is in diamonds is the counterpart to FreeDeal. Both give one
        // item, yet only the free one is expected to open a popup, since only that one can be
        // doubled.
        var paidDeal = Balance.DailyDeal.Rows.Values.First(deal => deal.Price1Types[0] == Diamonds);
        (uint Source, int Items, RewardPopupType Expected)[] cases =
        [
            (0, 1, RewardPopupType.Anim),
            (0, 2, RewardPopupType.Popup),
            ((uint)BundleType.Energy1Bundle, 1, RewardPopupType.Anim),
            ((uint)BundleType.SoftCurrencyPack1, 1, RewardPopupType.Popup),
            ((uint)BundleType.HardCurrencyPack1, 1, RewardPopupType.Popup),
            (FreeDeal.ID, 1, RewardPopupType.Popup),
            (paidDeal.ID, 1, RewardPopupType.Anim),
        ];

        // Items cuts the two ids to the count of the case, so a count of 1 leaves only coins and a
        // count of 2 leaves coins and diamonds.
        Assert.All(cases, c => Assert.Equal(c.Expected, Service.GetRewardPopupOpenTypeById(c.Source, Items([Coins, Diamonds], c.Items))));
        // IsCompleted is read without running a step, so the call has to return at once. A mystery
        // box as the source suppresses the presentation even when the popup is forced.
        Assert.True(
            Service.ShowRewardAsync((uint)Definitions.MysteryBoxType.LegendaryBox, Items([Coins], 1), forceShowPopup: true).IsCompleted
        );
        // An empty set of items also has to end at once, or the caller would wait for a popup with
        // nothing in it.
        Assert.True(Service.ShowRewardAsync(0, Items([], 0), forceShowPopup: true).IsCompleted);
    }

    [Fact]
    public void A_card_flies_in_front_of_the_bars_to_its_place_or_else_to_that_of_the_caller()
    {
        Run(10, seconds: 0.03f);
        // The second value is the place that the caller passes in. Only the daily task currency,
        // the last case, is expected to fly there, while the other two have a place of their own
        // in the bars.
        var (bars, elsewhere) = (Service.MainNavigator, new Vector3(200, 300, 0));
        foreach (
            var (item, target) in new[]
            {
                (Coins, bars.SoftCurrencyPosition),
                ((uint)CurrencyType.Material24Currency, bars.AgentsPosition),
                (Balance.GetDailyTaskRewardCurrencyId, elsewhere),
            }
        )
        {
            // Source 0 with a single item and no forced popup leads to the flying card, as the
            // first case of the test above shows.
            var reward = Service.ShowRewardAsync(0, Items([item], 1), forceShowPopup: false, Vector3.Zero, elsewhere, message: null);
            WaitFor(() => Gui.Get<GUIRewardAnim>() != null);
            // The transform is kept while the view is open. Once the view is gone it still holds
            // the last position, which is where the card landed.
            var card = Gui.Get<GUIRewardAnim>()!.SectionAnimation.targetTransform;
            WaitFor(() => Gui.Get<GUIRewardAnim>() == null);

            // Only X and Y are compared, with a tolerance of one unit. Depth is checked apart,
            // where a smaller Z lies in front of the bars.
            Assert.InRange(Vector2.Distance(target.AsVector2(), card.Position.AsVector2()), 0, 1);
            Assert.True(card.Position.Z < bars.SoftCurrencyPosition.Z);
            // The task has to end before the next round, or two presentations could overlap and
            // Gui.Get might return the wrong one.
            Finish(reward);
        }
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(1.2f)]
    [InlineData(1.75f)]
    public void The_back_key_ends_the_presentation_at_any_time_without_an_error(float seconds)
    {
        var reward = Service.ShowRewardAnim(RewardPopupType.Popup, Items([Coins, Diamonds], 2), default, default, 1, message: null);
        // The time is cut into steps of 0.05 s: 0.1 s gives 2 steps, 1.2 s gives 24 and 1.75 s
        // gives 35, so the key arrives at three different stages of the presentation.
        Run((int)(seconds / 0.05f), 0.05f);
        Press(KeyCode.Escape);
        Finish(reward);
        // Another 2 s pass after the end, so that anything still scheduled by the interrupted
        // presentation would run and show itself in the checks below.
        Run(40, 0.05f);

        Assert.Null(Gui.Get<GUIRewardAnim>());
        // The shared background has to go as well. If it stayed active, the screen would remain
        // covered although no popup is open.
        Assert.False(Gui.FullscreenPopupBg!.SceneObject.IsActive);
    }

    [Fact]
    public void A_free_deal_shows_its_reward_and_a_video_doubles_it()
    {
        var deal = FreeDeal;
        var before = Wallet()[deal.RewardID];
        // The purchase stays pending while the popup offers the video, so its task is finished
        // only after the tap on the video button.
        var buying = StartBuying(deal, needRewardPopup: true);
        WaitFor(() => Gui.Get<GUIRewardAnim>()?.Fields.DataRow.Title.AsString() == Localize(LocalizationKeys.STORE_YOUGOT));
        Assert.Equal(Localize(LocalizationKeys.DOUBLEREWARD), WaitForMessage());
        var isBlocked = false;
        // The callback sees the exchanges with the server. The |= keeps a true from an earlier
        // exchange, so the flag says whether the waiting popup was open during at least one
        // request for the video reward.
        Driver.Connection.Exchanged = (request, _, _) =>
            isBlocked |= request.Endpoint == "advertisement/advertisement_reward" && GuiActions.IsOpen(nameof(GUIWaitingPopup));

        Driver.Input.Tap(GuiActions.PositionOf("OnVideo"));
        Assert.True(Finish(buying));
        // Both presentations use the same view type. The open type tells the second one, a flying
        // card, from the popup that offered the video.
        WaitFor(() => Gui.Get<GUIRewardAnim>()?.Controller is RewardAnimController { Model.OpenType: RewardPopupType.Anim });
        WaitFor(() => Gui.Get<GUIRewardAnim>() == null);

        Assert.True(isBlocked);
        // The reward counts twice, once for the deal and once for the video: a deal worth 50 has
        // to raise the wallet by 100.
        Assert.Equal(before + 2 * deal.RewardValue, Wallet()[deal.RewardID]);
        AssertClientMatchesServer();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Due_levels_are_claimed_and_shown_one_after_another_with_the_mode_that_they_unlock(bool isAtHub)
    {
        // The level is taken from the balance value that unlocks the spy missions, so the test
        // follows the tables when that value changes.
        var level = Balance.GetXpSystemDataByLevel((int)Balance.General[General.UnlockLevel_SpyMissions].Value)!;
        // The player stands two levels too low for the XP. If the missions unlock at level 5, the
        // player starts at level 3 with the XP of level 5, and levels 4 and 5 are both due.
        EditServerPlayer(player => (player.Level, player.Items[Balance.GetXPId]) = (level.Level - 2, level.XP));
        RestartProgram();
        WaitUntilReady();
        // Level-ups stay off while the game settles and perhaps leaves the hub. Otherwise a level
        // could be claimed before the coins are counted, and the sum at the end would be wrong.
        ServiceLocator.Get<UserService>().EnabledLevelup = false;
        WaitUntilIdle();
        if (!isAtHub)
            Finish(GameActions.LeaveHub());
        ServiceLocator.Get<UserService>().EnabledLevelup = true;
        var coins = Wallet()[Coins];

        // No items are passed, so whatever appears comes from the levels that are due and not from
        // a reward.
        var reward = Service.ShowRewardAsync(0, changedItems: null, forceShowPopup: false);
        WaitFor(() => Gui.Get<GUILevelUp>() != null);
        Press(KeyCode.Escape);
        // The first popup has the same view type, so the level in the model has to be checked to
        // know that the second one has followed.
        WaitFor(() => Gui.Get<GUILevelUp>()?.Controller is LevelUpController popup && popup.Model.NewLevel == level.Level);
        // A zero in RewardTypes is an empty place and gets no row in the popup.
        Assert.Equal(level.RewardTypes.Where(id => id != 0), Gui.Get<GUILevelUp>()!.ItemList.Select(row => row.ItemModel!.BalanceData!.ID));
        Press(KeyCode.Escape);
        Assert.StartsWith("New on your desk", WaitForMessage());
        ConfirmMessage();
        Finish(reward);
        // These steps give a surplus third popup time to appear before its absence is checked.
        Run(30);

        Assert.Null(Gui.Get<GUILevelUp>());
        Assert.Equal(default, Service.LevelInfo);
        Assert.Equal((level.Level, level.Level), (ReadServerPlayer().Level, GameState.Me.UserLevel));
        // Both levels have to pay. This relies on the first reward of either level being coins, as
        // only RewardValues[0] is added.
        Assert.Equal(coins + Balance.XPSystem.GetPrevious(level)!.RewardValues[0] + level.RewardValues[0], Wallet()[Coins]);
        AssertClientMatchesServer();
    }

    [Fact]
    public void A_level_up_that_is_confirmed_during_a_run_waits_for_the_hub()
    {
        WaitUntilIdle();
        // Only the XP is raised, not the level, so the level-up to 2 is still to be confirmed by
        // the server.
        EditServerPlayer(player => player.Items[Balance.GetXPId] = Balance.GetXpSystemDataByLevel(2)!.XP);
        Finish(GameActions.ReloadPlayer());
        // With delayed responses the run can begin while the level-up is still being confirmed,
        // which is the overlap under test. Neither of the two calls below is awaited, for the same
        // reason.
        Driver.Connection.MaxDelay = 4;

        _ = GameActions.StartCampaign();
        _ = Service.HandleLevelUp(showLevelUp: true);
        // Both conditions have to hold together: the server has confirmed the level, and the run
        // is already going on.
        WaitFor(() => Service.LevelInfo.ShowLevelUp && GameState.IsRunning);
        Run(60);

        Assert.Null(Gui.Get<GUILevelUp>());
        Assert.True(Service.LevelInfo.ShowLevelUp);
    }

    [Fact]
    public void A_level_up_that_a_run_has_held_back_is_shown_before_the_next_one()
    {
        WaitUntilIdle();
        EditServerPlayer(player => (player.Level, player.Items[Balance.GetXPId]) = (2, Balance.GetXpSystemDataByLevel(3)!.XP));
        Finish(GameActions.ReloadPlayer());
        Finish(GameActions.LeaveHub());
        GameState.Me.SetUserLevel(2);
        // This sets up by hand what a run would leave behind: the client already counts level 2,
        // but its popup is still owed. The XP on the server makes level 3 due as well.
        Service.LevelInfo = new(ShowLevelUp: true, Level: 2);

        // The call is left running, because the popups that it opens are closed by the loop below.
        _ = Service.HandleLevelUp(showLevelUp: true);

        foreach (var level in new[] { 2, 3 })
        {
            // Waiting for level 2 first proves the order. If level 3 came first, this wait would
            // not be met.
            WaitFor(() => Gui.Get<GUILevelUp>()?.Controller is LevelUpController popup && popup.Model.NewLevel == level);
            Press(KeyCode.Escape);
        }
    }

    [Fact]
    public void Every_new_level_shows_a_bonus_that_no_other_level_has_shown()
    {
        HashSet<string> bonuses = [];
        // The first row is skipped, since the test covers only levels that a player rises to.
        foreach (var level in Balance.XPSystem.Rows.Values.Skip(1))
        {
            LevelUpController popup = new(new(level.Level));
            Finish(popup.ShowAsync(alignZpos: true));
            // Add returns false for a text that is already in the set, so a repeated bonus fails
            // here and the message names the level.
            Assert.True(bonuses.Add((string)Gui.Get<GUILevelUp>()!.Fields.DataRow.ScoreMultiplier.Get()![0]!), $"Level {level.Level}");
            Finish(popup.CloseAsync());
        }
        // One literal text is checked too, because unique texts alone could still be badly
        // formatted.
        Assert.Contains("+25% action points", bonuses);
    }

    [Fact]
    public void A_reward_list_skips_empty_unknown_and_excluded_items_and_can_be_extended_and_refreshed()
    {
        DataModel<RewardItemList> list = new();

        // Each entry drops out for its own reason: coins by excludeSC, the first diamonds by the
        // amount 0, item 7 because it is unknown, and the second diamonds because there are four
        // ids but only three amounts.
        Service.SetRewardList([Coins, Diamonds, 7, Diamonds], [100, 0, 1], list, excludeSC: true, needTokens: true, needClear: true);
        Assert.Empty(list);

        // Without needClear the rows are appended, so this call and the next one build a list of
        // 100 coins and 5 diamonds.
        Service.SetRewardList([Coins], [100], list, excludeSC: false, needTokens: true, needClear: false);
        Service.SetRewardList([Diamonds], [5], list, excludeSC: false, needTokens: true, needClear: false);
        // The refresh updates rows in place. Coins are excluded and keep 100 although 200 is
        // passed, while diamonds go from 5 to 10.
        Service.RefreshRewardList([Coins, Diamonds], [200, 10], list, excludeSC: true, needTokens: true);
        Assert.Equal([100, 10], list.Select(row => ((ItemDisplayModel)row.Slot.Get()![0]!).Amount));
    }

    [Fact]
    public void Interstitials_start_above_the_minimum_play_count_and_never_for_a_premium_player()
    {
        var me = GameState.Me;
        me.ResetPlayCount();
        me.IncrementPlayCount();
        // The limit is 1 and the play count is 1, which is not above it, so no video is due. The
        // next increment makes it 2 and the video starts.
        EnableInterstitials(afterRuns: 1);
        Assert.False(ShowsAd());
        me.IncrementPlayCount();
        Assert.True(ShowsAd());
        // The play count is still above the limit, so the count cannot be what holds the video
        // back.
        me.IsPremium = true;
        Assert.False(ShowsAd());

        bool ShowsAd()
        {
            var ad = EventLocator.Find<GUIEvents>().ShowInterstitialAd.RaiseAsync("PostRun");
            // Either outcome ends the wait: the event completes when no video is due, or the video
            // starts and keeps the event pending.
            WaitFor(() => ad.IsCompleted || IsVideoPlaying);
            // The state is kept now, because after Finish the presentation is over and
            // IsVideoPlaying could no longer tell whether there was one.
            var isShown = IsVideoPlaying;
            if (isShown)
                Assert.Equal(LocalizationKeys.PLACEHOLDERVIDEO_CLOSE, VideoCloseText);
            Finish(ad);
            return isShown;
        }
    }

    [Fact]
    public void The_loading_screen_opens_once_ignores_the_back_key_and_shows_a_tip_and_the_nearest_task()
    {
        // The task with the largest objective is brought to within half a point of its end, which
        // makes it the nearest one.
        var task = ServiceLocator.Get<DailyTaskService>().GetSortedDailyTasks().MaxBy(task => task.DailyTaskData.ObjectiveValue)!;
        var target = task.DailyTaskData.ObjectiveValue;
        task.UpdateProgress(target - 0.5f);
        var environment = Balance.Environments.Rows.Values.First();

        // Two requests at the same time have to share one screen, which Assert.Single confirms
        // below.
        Finish(Task.WhenAll(Service.ShowLoadingController(environment), Service.ShowLoadingController(environment)));
        Press(KeyCode.Escape);
        Run(30);

        var view = Assert.Single(Gui.OpenAllGUIs.OfType<GUILoading>());
        // The tips are stored as one localized text separated by '#', and the view has to show
        // exactly one of the parts.
        Assert.Contains(view.Fields.DataRow.Tip.AsString(), Localize(LocalizationKeys.INGAMELOADING_TIPS).Split('#'));
        // Progress is rounded down. With a target of 2,000 the progress is 1,999.5 and the text
        // has to be "1,999 / 2,000", so that an unfinished task does not look complete.
        Assert.Equal(
            string.Create(CultureInfo.InvariantCulture, $"{target - 1:N0} / {target:N0}"),
            view.DailyTaskData.DataRow.ProgressText.AsString()
        );
        Assert.Equal((true, false, false), (view.DailyTask!.IsActive, view.Achievement!.IsActive, view.DailyTaskTimer!.IsActive));
        Finish(Service.CloseLoadingController());
        Assert.Null(Gui.Get<GUILoading>());
    }

    /// <summary>
    /// Takes the first ids and gives each an amount of 5. The count must not exceed the length of
    /// the array, and the ids must differ, or the range or the dictionary throws.
    /// </summary>
    private static Dictionary<uint, int> Items(uint[] ids, int count) => ids[..count].ToDictionary(id => id, _ => 5);
}
