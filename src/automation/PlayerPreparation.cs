/*
 * Puts each player that the embedded server creates into the state that the chosen PreparedPlayer
 * kind stands for. PrepareNewPlayers only installs a callback, so it has to be called before the
 * player is created. Apply then leaves early according to the kind: New stays untouched, Trained
 * and Regular stop after tutorials, rating and login rewards, and Veteran alone goes on to riches,
 * agents and campaign progress. Ids and most prices come from the balance tables, so the veteran
 * follows changes in them.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Server;
using Talvo.Server.Players;
using Talvo.Server.Rules;
using Talvo.Tutorials;

namespace Talvo.Automation;

/// <summary>Turns a player that the server has just created into a <see cref="PreparedPlayer"/>.</summary>
internal static class PlayerPreparation
{
    private const int VeteranLevel = 18;
    private const int VeteranRank = 3;
    private const int VeteranCoins = 1_234_567;
    private const int VeteranDiamonds = 12_480;
    private const int VeteranMaterials = 480;
    private const int VeteranCampaignLevels = 17;

    /// <summary>The campaign's rewards that the veteran's stars have earned.</summary>
    private const int VeteranStarRewards = 2;

    public static void PrepareNewPlayers(this EmbeddedServer server, PreparedPlayer kind) =>
        server.PlayerCreated = (player, ledger, balance) => Apply(kind, player, ledger, balance);

    private static void Apply(PreparedPlayer kind, PlayerState player, Ledger ledger, BalanceService balance)
    {
        if (kind == PreparedPlayer.New)
            return;
        TutorialSupport.Skip((TutorialType)TutorialService.AllTutorials, player, ledger, balance);
        player.Set(AccountSettingsType.Rated, 0, $"{true}");
        if (kind != PreparedPlayer.Regular)
            player.LoginRewardDate = DateTime.MaxValue;
        if (kind != PreparedPlayer.Veteran)
            return;
        MakeRich(player, balance);
        UpgradeAgents(player, ledger, balance);
        PlayCampaign(player, balance);
    }

    private static void MakeRich(PlayerState player, BalanceService balance)
    {
        player.Level = VeteranLevel;
        // The experience is taken from the table row of the same level, so that level and
        // experience agree. First throws if the table has no such level.
        player.Items[balance.GetXPId] = balance.XPSystem.SortedData.First(row => row.Level == VeteranLevel).XP;
        player.Items[(uint)CurrencyType.SoftCurrency] = VeteranCoins;
        player.Items[(uint)CurrencyType.HardCurrency] = VeteranDiamonds;
        foreach (var piece in balance.CollectionMaterial.Get((uint)CollectionMaterialType.Picture1).Price1Types)
            player.Items[piece] = 1;
        var upgrades = balance.BalanceTables.Values.SelectMany(table => table.GetBalanceDataRows().Values).OfType<UpgradeBalanceData>();
        // An id of 0 marks an unused price slot here. Math.Max only ever raises an amount: if an
        // upgrade is paid in coins, the 1,234,567 set above stay and are not cut to 480. That is
        // why the currencies are set first.
        foreach (var item in upgrades.SelectMany(upgrade => upgrade.Price1Types).Where(id => id != 0))
            player.Items[item] = Math.Max(player.AmountOf(item), VeteranMaterials);
    }

    /// <summary>One agent stays locked, and every skill has one upgrade left, so that there is still something to buy.</summary>
    private static void UpgradeAgents(PlayerState player, Ledger ledger, BalanceService balance)
    {
        var agents = balance.CharacterSkins.Rows.Keys;
        var locked = agents.Last(id => !player.Agents.ContainsKey(id));
        foreach (var id in agents.Where(id => id != locked))
        {
            // The unlock has to come first, because the next line reads the agent's entry in
            // player.Agents.
            ledger.Unlock(id);
            var agent = player.Agents[id];
            agent.Rank = VeteranRank;
            // Each skill of the agent gets level 3 - 2 = 1.
            agent.Skills = balance.CharacterSkinAbilities.GetDataByReference(id)!.ToDictionary(skill => skill.ID, _ => VeteranRank - 2);
        }
    }

    private static void PlayCampaign(PlayerState player, BalanceService balance)
    {
        var campaign = balance.Episodes.Get(balance.GetEpisodeCampaignID);
        // Indexes 3, 7, 11 and 15 get two stars and the others three, so 17 levels give 13 * 3 + 4
        // * 2 = 47 stars.
        foreach (var (index, level) in campaign.LevelReferences.Take(VeteranCampaignLevels).Index())
            player.ProgressOf(campaign.ID, level).Normal.Stars = index % 4 == 3 ? 2 : 3;
        player.EpisodeRewards[campaign.ID] = VeteranStarRewards;
        // Index 17 is the first level without stars, so the campaign needs at least 18 levels.
        player.Set(AccountSettingsType.SelectedLevel, 0, $"{campaign.LevelReferences[VeteranCampaignLevels]}");
    }
}
