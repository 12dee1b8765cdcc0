/*
 * Sells agent ranks and skill levels, and describes both for the client. Each purchase first
 * checks that the requested balance row is exactly the next step for the player, then takes the
 * price, and only then changes the owned agent and counts the objective. Ranks and skills are
 * linked: an agent's rank limits how far its skills can go. The responses list only the agent that
 * changed, with the describing helpers giving ranks and skills the same shape everywhere.
 */
using Talvo.Balance.Data;
using Talvo.Objectives;
using Talvo.Server.Players;
using Talvo.Server.Requests;
using Talvo.Server.Rules;

namespace Talvo.Server.Endpoints;

/// <summary>Endpoints for agent ranks and skill upgrades. The client selects an agent when a response lists only that one.</summary>
internal static class Agents
{
    /// <summary>Buying the first rank unlocks the agent.</summary>
    [Endpoint("inventory/buy_character")]
    public static JObject BuyRank(PlayerRequest request)
    {
        // The client names the row it wants to buy, and the server compares it with the one it
        // works out itself.
        var rank = request.Row(REFERENCE, request.Balance.CharacterSkinLevels);
        var agents = request.Player.Agents;
        var ranks = request.Balance.CharacterSkinLevels.GetDataByReference(rank.Reference)!;
        // The owned rank serves as the index of the next row: no agent gives index 0, the first
        // rank, and rank 2 gives index 2, the third. At the top rank the index is past the end and
        // yields null, which matches no row, so the purchase is refused.
        if (ranks.ElementAtOrDefault(agents.GetValueOrDefault(rank.Reference)?.Rank ?? 0) != rank)
            throw new TalvoException("The rank is not the agent's next rank.", TalvoServerErrorCode.InvalidRankLevel);

        Price.Take(rank, 1, request);
        // False means that the player already had the agent, so its rank goes up and the upgrade
        // objective counts; a purchase that unlocks an agent does neither here. The lookup below
        // relies on the agent being present in both cases.
        if (!request.Ledger.Unlock(rank.Reference))
        {
            agents[rank.Reference].Rank++;
            request.Ledger.Objectives.Add(ObjectiveKeys.UpgradeCharacter);
        }
        var agent = agents[rank.Reference];
        return new()
        {
            [CHARACTER_LEVELS] = new JArray { DescribeRank(rank.Reference, agent) },
            [CHARACTER_ABILITIES] = new JArray(DescribeSkills(rank.Reference, agent)),
        };
    }

    /// <summary>A skill's level must stay below its agent's rank. Level 0 unlocks the skill.</summary>
    [Endpoint("inventory/upgrade_item")]
    public static JObject UpgradeSkill(PlayerRequest request)
    {
        // Agent ranks are upgrade rows too, but they are excluded because BuyRank has its own
        // rules for them.
        if (
            request.Balance.GetBalanceData(request.Number<uint>(REFERENCE)) is not UpgradeBalanceData upgrade
            || upgrade is CharacterSkinLevelData
        )
            throw new TalvoException("There is no such upgrade.", TalvoServerErrorCode.ParameterError);
        var skill =
            FindSkill(upgrade.Reference, request)
            ?? throw new TalvoException("The player has no agent with this skill.", TalvoServerErrorCode.ItemNotFound);
        var agent = request.Player.Agents[skill.Reference];
        // The default of -1 makes level 0 the next level of a skill the agent lacks. A skill at
        // level 2 goes to 3, which needs an agent of at least rank 4.
        var level = agent.Skills.GetValueOrDefault(skill.ID, -1) + 1;
        if (upgrade.UpgradeLevel != level || level >= agent.Rank)
            throw new TalvoException("The skill cannot have this level now.", TalvoServerErrorCode.InvalidUpgradeLevel);

        // A failure to pay throws here, before the level is stored.
        Price.Take(upgrade, 1, request);
        agent.Skills[skill.ID] = level;
        request.Ledger.Objectives.AddSkillUpgrade(upgrade.Reference);
        var rank = DescribeRank(skill.Reference, agent);
        rank[ABILITY_ID] = skill.ID;
        return new()
        {
            [CHARACTER_LEVELS] = new JArray { rank },
            [CHARACTER_ABILITIES] = new JArray { DescribeSkill(skill.Reference, skill.ID, level) },
        };
    }

    /// <param name="owned">Null if the player does not own the agent.</param>
    public static JObject DescribeRank(uint agent, OwnedAgent? owned) => new() { [CHARACTER_ID] = agent, [LEVEL] = owned?.Rank ?? 0 };

    public static IEnumerable<JObject> DescribeSkills(uint agent, OwnedAgent owned) =>
        owned.Skills.Select(skill => DescribeSkill(agent, skill.Key, skill.Value));

    private static JObject DescribeSkill(uint agent, uint skill, int level) =>
        new()
        {
            [CHARACTER_ID] = agent,
            [ABILITY_ID] = skill,
            [ABILITY_LEVEL] = level,
        };

    /// <summary>Prefers the selected agent if several owned agents have the item as a skill.</summary>
    private static CharacterSkinAbilityData? FindSkill(uint item, PlayerRequest request)
    {
        var selected = request.Player.Selected(AccountSettingsType.SelectedCharacter);
        // True sorts above false, so the selected agent's row wins; without one, another matching
        // row is taken. No match gives null, which the caller turns into an error.
        return request
            .Balance.CharacterSkinAbilities.Rows.Values.Where(row =>
                row.AbilityReference == item && request.Player.Agents.ContainsKey(row.Reference)
            )
            .MaxBy(row => row.Reference == selected);
    }
}
