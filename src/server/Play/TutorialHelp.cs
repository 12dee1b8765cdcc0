using Talvo.Balance.Data;
using Talvo.Server.Requests;

namespace Talvo.Server.Play;

/// <summary>
/// A tutorial lets the player tap one thing only and waits for its success without end. So whatever it sells must be affordable,
/// and what it rewards must be reached.
/// </summary>
internal static class TutorialHelp
{
    private const long AchievementTutorial = 256;
    private const long BoxTutorial = 512;

    /// <summary>The agent, a skill, the box, the next rank and the same skill again.</summary>
    private const long BuyingTutorials = 4 | 8 | BoxTutorial | 1024 | 2048;
    private const int LevelsToBuy = 2;

    /// <summary>The agent comes with the skills before this one.</summary>
    private const int SkillToBuy = 2;

    /// <summary>What the player lacks for the tutorials ahead, from the moment on when the first equipment is bought.</summary>
    public static IEnumerable<(uint Currency, int Amount)> FindMissingMoney(PlayerRequest request)
    {
        var (player, balance) = (request.Player, request.Balance);
        var bundle = balance.Bundles[balance.General[General.TutorialBundle].Reference];
        var isBought = player.Offers.GetValueOrDefault(bundle?.SpecialOfferId ?? 0)?.Purchases > 0;
        if (!isBought || (player.TutorialFlags & BuyingTutorials) == BuyingTutorials)
            return [];

        var agent = balance.General[General.FirstCharacter].Reference;
        var owned = player.Agents.GetValueOrDefault(agent);
        var skill = balance.CharacterSkinAbilities.GetDataByReference(agent)![SkillToBuy];
        var ranks = balance.CharacterSkinLevels.GetDataByReference(agent)!.Take(LevelsToBuy).Skip(owned?.Rank ?? 0);
        var levels = Upgrades.Of(skill.AbilityReference, balance).Take(LevelsToBuy);
        if (owned?.Skills.TryGetValue(skill.ID, out var level) == true)
            levels = levels.Skip(level + 1);

        var cost = new Dictionary<uint, int>();
        if ((player.TutorialFlags & BoxTutorial) == 0)
            cost[(uint)CurrencyType.TutorialBoxCurrency] = 1;
        foreach (var row in ranks.Concat<UpgradeBalanceData>(levels))
        foreach (var (currency, amount) in row.Price1Types.Zip(row.Price1Values))
            cost[currency] = cost.GetValueOrDefault(currency) + amount;
        return cost.Select(price => (price.Key, price.Value - player.AmountOf(price.Key))).Where(missing => missing.Item2 > 0);
    }

    /// <summary>Not every run before has counted.</summary>
    public static void ReachAchievement(PlayerRequest request)
    {
        var tutorial = request.Balance.General[General.TutorialAchievement].Reference;
        if ((request.Player.TutorialFlags & AchievementTutorial) == 0 && request.Balance.Achievement[tutorial] is { } achievement)
            request.Player.Achievements.Count(achievement, achievement.ObjectiveValue);
    }
}
