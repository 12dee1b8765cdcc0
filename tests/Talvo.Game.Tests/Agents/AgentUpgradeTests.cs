/*
 * Buys ranks and skill levels through the agents tab and compares the wallet, the screens and the
 * server's state afterwards. StartRich edits the server's player, restarts the client and opens
 * the tab; Buy then covers purchases that must succeed, and Fail covers attempts that must change
 * nothing. Both take a snapshot of the wallet before they tap, so the screen they need has to be
 * open, or reachable by their opener, when they are called.
 */
using System.Runtime.CompilerServices;
using Korvat.GUIEngine;
using Talvo.Balance.Data;
using Talvo.Events;
using Talvo.GUI;
using Talvo.Server.Players;

namespace Talvo.Game.Tests.Agents;

public sealed class AgentUpgradeTests : AgentScreenTest
{
    private const uint Coins = (uint)CurrencyType.SoftCurrency;
    private const string UpgradeButton = "CharacterUpgradableButton";

    [Fact]
    public void An_unlock_and_a_rank_up_charge_the_shown_price_once_despite_a_double_click()
    {
        StartRich();
        Tap("ButtonRight", times: 2);
        var agent = Agents[2];
        Assert.True(View.Fields.DataRow.Agent_OnLocked.IsVisible());
        var ratingPrompts = 0;
        EventLocator.Find<GUIEvents>().ShowRateMe.AddListener(_ => Task.FromResult(++ratingPrompts));
        foreach (
            var (rank, title) in (ReadOnlySpan<(int, string)>)[(1, "CharacterRankUp_TitleUnlock"), (2, "CharacterRankUp_TitleUpgrade")]
        )
        {
            Tap(UpgradeButton);
            // This query is lazy. Buy reads the chips before it taps, while the popup that holds
            // them is still open; read after the purchase, they could no longer be relied on.
            var shown = Find<GUICharacterUpgradePopup>()!.Prices.Select(row => row.CurrencyAmount);
            Buy("Button", agent.NextSkinLevel!.BalanceReference, shown, () => Find<GUICharacterRankUp>() != null);
            Assert.Equal(title, Find<GUICharacterRankUp>()!.Fields.DataRow.Title.AsString());
            Assert.Equal("MenuUpgraded", AnimationOf(agent));
            Tap("ButtonOk");

            // The game offers the agent's starter pack after the unlock, and shows the rating prompt after any other rank-up.
            if (rank == 1)
                Tap("GUIBuyStarterPackPopup(Clone)/OnCancel");
            WaitFor(() => View.InfoPanel.IsActive);

            // The unlock (rank 1) must leave the count at 0, and the upgrade to rank 2 must raise
            // it to 1.
            Assert.Equal(rank - 1, ratingPrompts);
            Assert.Equal($"{rank}/10", View.Fields.DataRow.Agent_CurrentLevel.AsString());
            Assert.True(View.Fields.DataRow.Agent_Selected.IsVisible());
            AssertClientMatchesServer();
        }
    }

    [Fact]
    public void Each_kind_of_skill_is_upgraded_up_to_the_rank_and_is_stronger_in_the_next_run()
    {
        StartRich(player => player.Agents[Agents[0].ID].Rank = 2);
        var (agent, inventory) = (Agents[0], GameState.Me.Inventory);
        var talentBefore = inventory.GetSkinAbilityDescription(agent, 1);
        // Skill 2 is bought twice because it needs two purchases to reach level index 1, which
        // skills 0 and 1 reach with one. Skill 3 is left alone and stays at -1.
        foreach (var index in (int[])[0, 1, 2, 2])
        {
            Tap(Skill(index));
            var shown = Find<GUIAbilityUpgradePopup>()!.ItemList.Select(row => row.Amount);
            Buy(
                "UpgradeableComponent",
                agent.Abilities[index].NextUpgradeBalanceReference!,
                shown,
                () => Find<GUIAbilityUpgraded>() != null
            );
            Tap("ButtonOk");
            WaitFor(() => View.InfoPanel.IsActive);
        }

        Assert.Equal([1, 1, 1, -1], agent.Abilities.Select(skill => skill.CurrentLevelIndex));
        AssertPortraitsAccountForTheTabsBadge();
        Assert.NotEqual(talentBefore, inventory.GetSkinAbilityDescription(agent, 1));
        AssertClientMatchesServer();
        // Level index 1 is as far as rank 2 allows, so the popup now explains the block and offers
        // no button.
        Tap(Skill(0));
        var popup = Find<GUIAbilityUpgradePopup>()!;
        Assert.Equal((true, false), (popup.BlockedByCharacterText.IsActive, popup.Fields.DataRow.OnUpgrade.IsVisible()));
        Tap("OnClose");

        FreeRuns.SkipGadgetTutorials();
        var run = StartFreeRun(seed: 1);
        run.ClearLanes();
        var gadget = run._abilityManager.Gadget!;
        gadget.Activate();
        var start = Clock.Time;
        // The run goes on while the gadget is active, so the lanes are cleared on each poll. The
        // end is noticed only by polling, hence the tolerance.
        WaitFor(() =>
        {
            run.ClearLanes();
            return !gadget.IsActive();
        });
        Assert.Equal(6.5, Clock.Time - start, tolerance: 0.1);
        EndFreeRun(run);
    }

    private static void AssertPortraitsAccountForTheTabsBadge()
    {
        List<GUICharacterDisplay> cards = [];
        View.SceneObject.GetAllInChildren(cards);
        var total = CountOn(Find<GUIMainNavigator>()!.Bottombar.Fields.DataRow.InventoryBadge);
        // Without this check, a tab badge and portraits that all count 0 would pass as equal.
        Assert.NotEqual(0, total);
        Assert.Equal(total, cards.Sum(card => CountOn(card.Fields.DataRow.Badge)));
    }

    [Fact]
    public void The_last_rank_has_no_upgrade_button_and_the_last_skill_level_opens_its_tooltip()
    {
        // Ranks count from one and skill levels from zero, so 10 and 9 are both the last step.
        StartRich(player =>
            player.Agents[Agents[0].ID] = new() { Rank = 10, Skills = { [Agents[0].Abilities[0].BalanceReference.ID] = 9 } }
        );
        var fields = View.Fields.DataRow;
        Assert.Equal(
            (true, false, false),
            (fields.Agent_UpgradeMaxed.IsVisible(), fields.Agent_OnUpgrade.IsVisible(), fields.Agent_OnUpgradeDisabled.IsVisible())
        );
        // With no further rank to pay for, the label shows only the 900 tokens from StartRich,
        // without a price, and the bar is full.
        Assert.Equal(("900", 1f), (fields.Agent_TokenProgressLabel.AsString(), fields.Agent_TokenProgress.AsFloat()));
        Tap(Skill(0));
        Assert.True(GuiActions.IsOpen(nameof(GUITooltipSkill)));
    }

    [Fact]
    public void A_shortage_a_level_lock_and_a_refusal_buy_nothing_and_a_stopped_server_only_delays_the_upgrade()
    {
        OpenTab();
        Fail("Agent_OnUpgradeDisabled", "Button");

        StartRich(player => player.Agents[Agents[0].ID].Rank = 2);
        // Writes to the client's loaded balance row through a reference. It has to go back to 0
        // below, or the level lock would also stop the later attempts before they reach the
        // server.
        LevelRequirement(Agents[0].NextSkinLevel!.BalanceReference) = 999;
        Assert.Contains("999", Fail(UpgradeButton, "Button"));
        LevelRequirement(Agents[0].NextSkinLevel!.BalanceReference) = 0;

        // There is no restart here, so the client still believes in rank 2 and sends both
        // purchases. The server knows only rank 1 and refuses each, which gives the two BadRequest
        // errors.
        EditServerPlayer(player => player.Agents[Agents[0].ID].Rank = 1);
        Assert.NotNull(Fail(UpgradeButton, "Button"));
        Assert.NotNull(Fail(Skill(0), "UpgradeableComponent"));
        Assert.Equal(2, TakeErrors().Count(error => error.Contains("BadRequest")));

        EditServerPlayer(player => player.Agents[Agents[0].ID].Rank = 2);
        Driver.Server.Stop();
        Tap(Skill(0));
        Tap("UpgradeableComponent");
        WaitForMessage();
        // The server has to run again before the message is confirmed, because confirming is what
        // lets the pending upgrade go through without another tap.
        Driver.Server.Start();
        ConfirmMessage();
        WaitFor(() => Find<GUIAbilityUpgraded>() != null);
        Assert.Equal(1, Agents[0].Abilities[0].CurrentLevelIndex);
        AssertOnlyConnectionErrors();
        AssertClientMatchesServer();
    }

    /// <summary>No rank of the balance requires a player level.</summary>
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = $"<{nameof(BuyableBalanceData.UserLevelRequirement)}>k__BackingField")]
    private static extern ref int LevelRequirement(BuyableBalanceData row);

    /// <summary>Restarts with enough of everything and opens the tab.</summary>
    private void StartRich(Action<PlayerState>? edit = null)
    {
        EditServerPlayer(player =>
        {
            foreach (var currency in Balance.Currencies.Rows.Values.Where(row => row.IsMaterial() || row.IsCharacterToken()))
                player.Items[currency.ID] = 900;
            player.Items[Coins] = 50_000;
            // Runs last, so that a test can override the amounts above. The restart then makes the
            // client load the edited state.
            edit?.Invoke(player);
        });
        Restart();
        OpenTab();
    }

    /// <summary>Double-clicks the button, and asserts that the wallet has lost what the chips showed and nothing else.</summary>
    private void Buy(string button, BuyableBalanceData row, IEnumerable<DataField> chips, Func<bool> isCelebrating)
    {
        var expected = Wallet();
        // Chips are paired with currencies by position. A chip shows "owned/price", or only the
        // price for coins: "900/50" becomes [900, 50], where 900 must match the wallet and 50 is
        // deducted, while "1,200" becomes [1200] with nothing before the price.
        foreach (var (currency, text) in row.Price1Types.Zip(chips.Select(chip => chip.AsString())))
        {
            var amounts = Array.ConvertAll(text.Replace(",", "").Split('/'), int.Parse);
            Assert.Equal(currency == Coins ? [] : [expected[currency]], amounts[..^1]);
            expected[currency] -= amounts[^1];
        }

        Tap(button, times: 2);
        WaitFor(isCelebrating);
        Assert.Equal(expected, Wallet());
    }

    /// <summary>Tries to buy, dismisses whatever opens, and asserts that nothing has changed. Returns the first message.</summary>
    private string? Fail(string opener, string button)
    {
        var (wallet, rank) = (Wallet(), Agents[0].CurrentLevelIndex);
        var views = ServiceLocator.Get<GUIManager>().OpenAllGUIs;
        string? message = null;
        Tap(opener);
        Tap(button);
        // Each poll handles one obstacle: it cancels a message, keeping the first text, or presses
        // Escape on an unexpected view. The listed views get no key press. The wait ends once the
        // tab is on top again with its info panel showing.
        WaitFor(() =>
        {
            if (GameState.Message is { } text)
            {
                message ??= text;
                DismissMessage(cancels: true);
            }
            else if (views[^1] is not (GUIInventoryAgents or GUIWaitingPopup or GUICharacterUpgradePopup or GUIAbilityUpgradePopup))
                Press(KeyCode.Escape);
            return views[^1] == View && View.InfoPanel.IsActive;
        });
        Assert.Equal(wallet, Wallet());
        // The skill is compared with 0, not with a snapshot, so callers must not have upgraded
        // skill 0 before.
        Assert.Equal((rank, 0), (Agents[0].CurrentLevelIndex, Agents[0].Abilities[0].CurrentLevelIndex));
        return message;
    }
}
