using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Server.Players;
using Talvo.Server.Requests;
using Talvo.Tutorials;

namespace Talvo.Server.Rules;

/// <summary>
/// Prevents tutorial soft locks. A tutorial allows one action and waits for it to succeed, so its purchases must be affordable and its
/// achievement complete.
/// </summary>
internal static class TutorialSupport
{
    private const TutorialType BuyingTutorials =
        TutorialType.CharacterUnlock
        | TutorialType.SkillUpgrade1
        | TutorialType.MysteryBoxPurchase
        | TutorialType.CharacterUpgrade
        | TutorialType.SkillUpgrade2;
    private const int LevelsToBuy = 2;

    /// <summary>Index of the first skill that is not unlocked with the agent.</summary>
    private const int SkillToBuy = 2;

    /// <summary>Completes tutorials without playing them, and provides what the remaining ones need from them.</summary>
    public static void Skip(TutorialType tutorials, PlayerState player, Ledger ledger, BalanceService balance)
    {
        tutorials &= (TutorialType)TutorialService.AllTutorials & ~player.CompletedTutorials;
        if (tutorials.HasFlag(TutorialType.CharacterUnlock))
            ledger.Unlock(balance.General[General.FirstCharacter].Reference);
        // The second level of the skill requires the second rank.
        if (tutorials.HasFlag(TutorialType.CharacterUpgrade))
            tutorials |= TutorialType.SkillUpgrade2;
        player.Set(AccountSettingsType.TutorialFlags, 0, $"{(ulong)(player.CompletedTutorials | tutorials)}");
        if (tutorials.HasFlag(TutorialType.FieldTraining2))
            CompleteAchievement(player, balance);
    }

    /// <summary>
    /// The currency that the player lacks for the remaining tutorials. Empty until the tutorial bundle is bought or its tutorial skipped.
    /// </summary>
    /// <param name="includesKey">False once the box can have been opened: its key must not come back if the flag was not saved.</param>
    public static IEnumerable<(uint Currency, int Amount)> FindMissingMoney(PlayerRequest request, bool includesKey)
    {
        var (player, balance) = (request.Player, request.Balance);
        var bundle = balance.Bundles[balance.General[General.TutorialBundle].Reference];
        var isBought = bundle != null && SpecialOffers.CountPurchases(bundle, request) > 0;
        var isEquipped = isBought || player.CompletedTutorials.HasFlag(TutorialType.BundlePurchase);
        if (!isEquipped || player.CompletedTutorials.HasFlag(BuyingTutorials))
            return [];

        var agent = balance.General[General.FirstCharacter].Reference;
        var owned = player.Agents.GetValueOrDefault(agent);
        var skill = balance.CharacterSkinAbilities.GetDataByReference(agent)![SkillToBuy];
        var ranks = balance.CharacterSkinLevels.GetDataByReference(agent)!.Take(LevelsToBuy).Skip(owned?.Rank ?? 0);
        var levels = Upgrades.Of(skill.AbilityReference, balance).Take(LevelsToBuy);
        if (owned?.Skills.TryGetValue(skill.ID, out var level) == true)
            levels = levels.Skip(level + 1);

        var cost = new Dictionary<uint, int>();
        if (includesKey && !player.CompletedTutorials.HasFlag(TutorialType.MysteryBoxPurchase))
            cost[(uint)CurrencyType.TutorialBoxCurrency] = 1;
        foreach (var row in ranks.Concat<UpgradeBalanceData>(levels))
        foreach (var (currency, amount) in row.Price1Types.Zip(row.Price1Values))
            cost[currency] = cost.GetValueOrDefault(currency) + amount;
        return cost.Select(price => (price.Key, price.Value - player.AmountOf(price.Key))).Where(missing => missing.Item2 > 0);
    }

    /// <summary>
    /// Completes the tutorial's achievement, since earlier runs may not have counted towards it. Its other tiers advance by the same amount,
    /// so that all of them show the same total.
    /// </summary>
    public static void CompleteAchievement(PlayerState player, BalanceService balance)
    {
        var progress = player.Achievements;
        var tutorial = balance.Achievement[balance.General[General.TutorialAchievement].Reference];
        if (tutorial == null || progress.Claimed.Contains(tutorial.ID) || player.CompletedTutorials.HasFlag(TutorialType.ClaimAchievement))
            return;
        var missing = tutorial.ObjectiveValue - progress.Scores.GetValueOrDefault(tutorial.ID);
        if (missing <= 0)
            return;
        foreach (var tier in balance.Achievement.Rows.Values.Where(row => row.Objective == tutorial.Objective))
            progress.Count(tier, missing);
    }
}
