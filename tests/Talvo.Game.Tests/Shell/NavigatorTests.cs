/*
 * Tests the main navigator: the currency bar, the tabs, the rule for interstitial ads and the
 * order of the agents. Most tests call the controller directly and read the result from the view;
 * the ad test replaces the listeners of the request event with a counter, so nothing but the
 * decision to ask for an ad is examined.
 */
using Talvo.Events;
using Talvo.Game.Tests.Screens;
using Talvo.GUI;

namespace Talvo.Game.Tests.Shell;

public sealed class NavigatorTests : ScreenTest
{
    private static MainNavigatorController Navigator => MainNavigatorController.GetInstance();
    private static GUIMainNavigator View => Gui.Get<GUIMainNavigator>()!;

    [Fact]
    public void The_bars_are_hidden_during_a_run_and_return_with_the_new_amounts()
    {
        PlayCampaign();
        Assert.False(Navigator.IsActive());
        // Going back must do nothing here: the run goes on and the hub does not appear.
        Finish(Navigator.OnBack());
        Assert.False(GameState.IsAtHub);

        // Changed while the bars are hidden, so they have to read the amount again when they
        // return.
        GameState.Me.Inventory.GetItem((uint)CurrencyType.SoftCurrency)!.Amount = 1_234_567;
        GameState.Run!.EndGame(GameLogic.GameEnd.Aborted);
        WaitFor(() => GameState.IsAtBriefing);

        Assert.True(Navigator.IsActive());
        Assert.Equal("1,234,567", View.Topbar.Fields.DataRow.SoftCurrency.AsString());
    }

    [Fact]
    public void The_amounts_follow_the_language()
    {
        GameState.Me.Inventory.GetItem((uint)CurrencyType.SoftCurrency)!.Amount = 1_234_567;

        Dictionary<string, string> amounts = [];
        InEveryLanguage(code => amounts[code] = View.Topbar.Fields.DataRow.SoftCurrency.AsString());

        Assert.Equal(("1,234,567", "1.234.567"), (amounts["EN"], amounts["DE"]));
    }

    [Fact]
    public void Seven_digits_of_diamonds_are_hardly_smaller_than_those_of_coins()
    {
        var (topbar, fields) = (View.Topbar, View.Topbar.Fields.DataRow);
        fields.SoftCurrency.Set("1,234,567");
        fields.HardCurrency.Set("1,234,567");

        // Labels shrink their text to fit. With the same digits in both, a ratio near 1 means that
        // the two labels have about the same room.
        Assert.InRange(SizeOf(topbar.HardCurrency) / SizeOf(topbar.SoftCurrency), 0.9f, 1.1f);

        static float SizeOf(Transform amount) => amount.SceneObject.GetInChildren<TextLabel>()!.EmSize;
    }

    [Fact]
    public void A_tab_that_opens_is_visible_from_its_first_frame()
    {
        // The open state of the tab is still inactive at this point, so the search has to include
        // inactive objects.
        var openTab = View.SceneObject.FindInChildren("ButtonStore")!.FindInChildren("Open", includeInactive: true)!;

        var opening = Navigator.OnStore(null);
        // Stops at the first frame in which the tab is active. Checking after Finish would miss a
        // fade-in, as it would be over by then.
        WaitFor(() => openTab.IsActive);
        Assert.Equal(1, ((RectTransform)openTab.Transform).EffectiveOpacity);
        Finish(opening);
    }

    [Fact]
    public void An_interstitial_is_requested_only_when_an_experienced_player_returns_to_the_hub_after_the_gap()
    {
        // With a threshold of 5 runs, a player needs more than 5: the cases expect an ad at 6 and
        // none at 5. Likewise 301 seconds since the last switch are enough and 299 are not.
        EnableInterstitials(afterRuns: 5);
        var (hub, store) = (typeof(AgencyController), typeof(StoreController));
        var requests = 0;
        var showAd = EventLocator.Find<GUIEvents>().ShowInterstitialAd;
        // Removes the existing listeners, so only the counter below answers. It counts just the
        // requests for the tab switch placement.
        showAd.RemoveAllListeners();
        showAd.AddListener(placement => Task.FromResult(requests += placement == "SwitchTabs" ? 1 : 0));
        (int Plays, int Seconds, Type From, Type To, int Requests)[] cases =
        [
            (6, 301, store, hub, 1),
            (6, 301, hub, hub, 1),
            (5, 301, store, hub, 0),
            (6, 299, store, hub, 0),
            (6, 301, hub, store, 0),
            (6, 301, typeof(TasksController), hub, 0),
            (6, 301, typeof(EndlessRankingController), hub, 0),
        ];

        // All cases share one game, so each sets up its own play count and gap. Arriving at the
        // hub counts from the store or the hub itself, but not from the tasks or the endless
        // ranking.
        Assert.All(
            cases,
            test =>
            {
                GameState.Me.ResetPlayCount();
                for (var play = 0; play < test.Plays; play++)
                    GameState.Me.IncrementPlayCount();
                MainNavigatorController.ResetTabSwitchGap();
                // A single frame as long as the whole gap, which spares the test hundreds of
                // seconds of frames.
                Run(1, test.Seconds);
                requests = 0;
                Finish(Navigator.ShowAd(test.From, test.To));
                Assert.Equal(test.Requests, requests);
            }
        );
    }

    [Fact]
    public void Paging_through_the_agents_visits_each_once_and_wraps_in_both_directions()
    {
        var service = ServiceLocator.Get<GUIService>();
        var agents = service.SortedCharacterSkins;

        Assert.Equal(5, agents.Count);
        Assert.Equal(agents.OrderBy(agent => agent.SortedValue()), agents);
        // Applied to each agent in turn, next must give the list rotated by one: the second agent
        // first and, for the last agent, the first one again. Previous gives the opposite
        // rotation.
        Assert.Equal([.. agents[1..], agents[0]], agents.Select(service.GetNextCharacter));
        Assert.Equal([agents[^1], .. agents[..^1]], agents.Select(service.GetPreviousCharacter));
    }
}
