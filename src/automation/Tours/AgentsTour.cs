/*
 * Walks through the agents tab and shows states the player is not really in by changing levels and
 * amounts on the client for a moment. ShowAtRank and ShowWithoutMeans share one pattern: remember
 * the real values, change them, open the agent again, take the screenshots and put the values
 * back. ShowPopup handles popups reached by a button, while the two celebrations are created and
 * closed directly. Run ends in the hub.
 */
using Korvat.GUIEngine.Components;
using Talvo.Definitions;
using Talvo.GUI;
using Talvo.Player;

namespace Talvo.Automation.Tours;

/// <summary>The agents tab with each agent, the agent list, and the popups of rank-ups and skill upgrades. It buys nothing.</summary>
internal sealed class AgentsTour : ScreenTour
{
    private const float RankUpSettleSeconds = 2.5f;

    protected override async Task Run()
    {
        var agents = Gui.SortedCharacterSkins;
        // Takes the first agent in sort order as the owned one. First throws if no agent is
        // locked, so the player must still lack at least one.
        var (owned, locked) = (agents[0], agents.First(agent => !agent.HasItem()));
        await Open(owned);
        foreach (var agent in agents)
        {
            await Show<GUIInventoryAgents>($"{(CharacterSkinType)agent.ID}", ShortSettleSeconds);
            // Relies on the button stepping through the agents in the same order as this list,
            // since the screenshot is named after the list's agent. No tap follows the last one:
            // three agents need two taps.
            if (agent != agents[^1])
                await Tap("ButtonRight");
        }

        await ShowPopup<GUIAgentList>("Agent_OnAgents", "owned-and-locked");
        await Open(locked);
        await ShowPopup<GUICharacterUpgradePopup>("CharacterUpgradableButton", "unlock");
        await ShowSkill(0, "blocked");

        await Open(owned);
        await ShowSkill(0, "gadget");
        await ShowSkill(1, "talent");
        await ShowWithoutMeans(owned);
        // The top rank is passed as the number of levels and the first as 1, so ranks count from 1
        // here.
        await ShowAtRank(owned, owned.Levels.Count, () => Show<GUIInventoryAgents>("top-rank", ShortSettleSeconds));
        await ShowAtRank(owned, 1, () => ShowRankUp(owned, "unlock"));
        await ShowAtRank(owned, 4, () => ShowRankUp(owned, "rank"));
        await ShowLongestUpgrade();
        await Gui.MainNavigator.OnAgency(this);
    }

    /// <summary>
    /// Leaves the hub and opens the tab with a new model, also when the tab is already showing.
    /// Callers use this after changing levels or amounts to get a view of the changed state.
    /// </summary>
    private static async Task Open(CharacterSkin agent)
    {
        await GameActions.LeaveHub();
        await Gui.MainNavigator.ChangeNavigatorTab<InventoryAgentsController>(new InventoryAgentsModel(GameState.Me, agent, null));
    }

    /// <summary>
    /// The ability must have a reference and the inventory an upgradeable item for it; otherwise
    /// this throws.
    /// </summary>
    private static UpgradeableItem ItemOf(CharacterSkin agent, int skill) =>
        (UpgradeableItem)GameState.Me.Inventory.GetItem(agent.Abilities[skill].AbilityReference!.ID)!;

    private static async Task ShowAtRank(CharacterSkin agent, int rank, Func<Task> show)
    {
        // Read before SetLevel overwrites it, and written back once show has completed. The show
        // callback must therefore finish its screenshots before its task ends.
        var realRank = agent.DisplayCurrentLevelIndex;
        agent.SetLevel(rank);
        await Open(agent);
        await show();
        agent.SetLevel(realRank);
    }

    /// <summary>Shows the agent with few cards and supplies, and with the car still locked.</summary>
    private async Task ShowWithoutMeans(CharacterSkin agent)
    {
        const int carSkill = 2;
        var (car, level) = (agent.Abilities[carSkill], agent.Abilities[carSkill].CurrentLevelIndex);
        // Collects what the next rank and the next upgrade of skill 0 cost, apart from soft
        // currency, so both must still have a next level. ToDictionary runs at once and stores the
        // real amounts before the loop below overwrites them. It throws if the same item turns up
        // twice.
        var amounts = agent
            .NextSkinLevel!.PriceTypes.Concat(agent.Abilities[0].NextUpgradeBalanceReference!.Price1Types)
            .Where(id => id != (uint)CurrencyType.SoftCurrency)
            .Select(id => GameState.Me.Inventory.GetItem(id)!)
            .ToDictionary(item => item, item => item.Amount);
        foreach (var item in amounts.Keys)
            item.Amount = 4;
        // Index -1 stands below the first level, which is the locked state that the "level-0"
        // screenshot shows.
        SetCarLevel(-1);

        await Open(agent);
        await Show<GUIInventoryAgents>("too-poor", ShortSettleSeconds);
        await ShowPopup<GUICharacterUpgradePopup>("Agent_OnUpgradeDisabled", "too-poor");
        await ShowSkill(0, "too-poor");
        await ShowSkill(carSkill, "level-0");

        // Undoes both changes, so the later rank screenshots start from the real state.
        SetCarLevel(level);
        foreach (var (item, amount) in amounts)
            item.Amount = amount;

        // The level is held by the ability and by its inventory item, so both are set together to
        // keep them in step.
        void SetCarLevel(int index)
        {
            car.SetLevel(index);
            ItemOf(agent, carSkill).SetUpgradeLevel(index);
        }
    }

    /// <summary>
    /// The index is part of the object's name: skill 1 is tapped at
    /// "SkillPrefab(Clone)1/OnBackground".
    /// </summary>
    private Task ShowSkill(int index, string state) => ShowPopup<GUIAbilityUpgradePopup>($"SkillPrefab(Clone){index}/OnBackground", state);

    private async Task ShowPopup<TView>(string button, string state)
        where TView : GUIBase
    {
        await Tap(button);
        await Show<TView>(state, ShortSettleSeconds);
        await Tap("OnClose");
        await Closed<TView>();
    }

    /// <summary>
    /// Shows the celebration without a rank-up taking place. The rank it celebrates is the one that
    /// ShowAtRank has just set on the agent.
    /// </summary>
    private async Task ShowRankUp(CharacterSkin agent, string state)
    {
        CharacterRankUpController celebration = new(new(agent, GameState.Me));
        await celebration.ShowAsync(alignZpos: true);
        await Show<GUICharacterRankUp>(state, RankUpSettleSeconds);
        await celebration.CloseAsync();
    }

    private async Task ShowLongestUpgrade()
    {
        // Compares the description lengths over the skills of each agent, owned or not. MaxBy
        // passes over null lengths if there is any other, and keeps the first of equals.
        var (agent, skill) = Gui
            .SortedCharacterSkins.SelectMany(agent => agent.Abilities.Select((_, index) => (Agent: agent, Index: index)))
            .MaxBy(skill => GameState.Me.Inventory.GetSkinAbilityDescription(skill.Agent, skill.Index)?.Length);
        AbilityUpgradedController celebration = new(new(agent, skill, ItemOf(agent, skill)));
        await celebration.ShowAsync(alignZpos: true);
        await Show<GUIAbilityUpgraded>("long-text");
        await celebration.CloseAsync();
    }
}
