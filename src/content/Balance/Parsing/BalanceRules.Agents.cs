/*
 * Checks that agents are complete: they have ranks and skills, their ranks cost their own cards,
 * and their skills have levels, belong to one agent and are equal in number. The Agents rule
 * starts from the agents and the Skills rule from the skill rows, so an agent without skills is
 * reported only by Agents.
 */
using Talvo.Balance;
using Talvo.Balance.Utils;

namespace Talvo.Content.Balance;

/// <content>Rules for agents, their ranks and their skills.</content>
internal static partial class BalanceRules
{
    private const int MaxSkills = 4;

    private static IEnumerable<(uint, string)> Agents(BalanceService balance)
    {
        foreach (var agent in balance.CharacterSkins.Rows.Keys)
        {
            if (balance.CharacterSkinLevels.GetDataByReference(agent) == null)
                yield return (agent, $"needs ranks in {balance.CharacterSkinLevels.Name}");
            if (balance.CharacterSkinAbilities.GetDataByReference(agent) == null)
                yield return (agent, $"needs skills in {balance.CharacterSkinAbilities.Name}");
        }
        // One entry of the first price must be a character token with the same 'ref' as the rank.
        // Another agent's token does not count, but other currencies may stand beside it.
        foreach (var rank in balance.CharacterSkinLevels.Rows.Values)
            if (
                !rank.Price1Types.Any(type =>
                    balance.Currencies[type] is { } currency && currency.IsCharacterToken() && currency.Reference == rank.Reference
                )
            )
                yield return (
                    rank.ID,
                    $"needs cards of {BalanceUtils.FormatId(rank.Reference)} in its price: screens show how many are missing"
                );
    }

    private static IEnumerable<(uint, string)> Skills(BalanceService balance)
    {
        var skills = balance.CharacterSkinAbilities.Rows.Values;
        foreach (var skill in skills)
        {
            if (!HasLevels(skill.AbilityReference))
                yield return (skill.ID, $"{BalanceUtils.FormatId(skill.AbilityReference)} has no levels in a table of upgrades");
            // First finds the earliest row with this ability, so that row passes and each later
            // one is reported.
            if (skills.First(other => other.AbilityReference == skill.AbilityReference) != skill)
                yield return (skill.ID, $"{BalanceUtils.FormatId(skill.AbilityReference)} belongs to another agent already");
        }
        // The first agent's count is the yardstick: of 3, 3 and 2 the last is reported, of 2, 3
        // and 3 the last two. Without skill rows the loop does not run, so counts[0] is not read.
        var counts = skills.CountBy(skill => skill.Reference).ToArray();
        foreach (var (agent, count) in counts)
            if (count != counts[0].Value || count > MaxSkills)
                yield return (agent, $"has {count} skills: all agents have the same number, and at most {MaxSkills}");

        bool HasLevels(uint item) =>
            balance.GadgetSkinUpgrades.GetDataByReference(item) != null
            || balance.VehicleSkinUpgrades.GetDataByReference(item) != null
            || balance.PassiveAbilityUpgradeData.GetDataByReference(item) != null;
    }
}
