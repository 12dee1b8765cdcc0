using Talvo.Balance.Data;
using Talvo.Server.Requests;

namespace Talvo.Server.Rules;

/// <summary>Grants the rewards of a run.</summary>
internal sealed class RunRewards(PlayerRequest request, uint agent, int coins, int experienceScore)
{
    /// <summary>Reads the run that the client reports in the request.</summary>
    public static RunRewards Reported(PlayerRequest request) =>
        new(
            request,
            request.Row(CHARACTER_ID, request.Balance.CharacterSkins).ID,
            request.NonNegative<int>(COLLECTED_CURRENCY),
            request.NonNegative<int>(XP_SCORE)
        );

    public uint Agent => agent;
    public int Coins => coins;
    public int ExperienceScore => experienceScore;

    /// <summary>Grants the collected coins and the experience.</summary>
    public void GiveEarnings(InventoryChangeType reason)
    {
        var balance = request.Balance;
        var bonus = AbilityValues.Of(AbilityKind.General_AddXPMultiplierPercent, agent, request.Player, balance);
        request.Ledger.Give(reason, balance.General[General.CollectableCurrency].Reference, Coins);
        request.Ledger.Give(reason, balance.GetXPId, (int)(balance.GetXPByScore(ExperienceScore) * (1 + bonus / 100)));
    }

    /// <summary>
    /// The nth suitcase of a run opens the nth box of the list; later suitcases use the last box. The client sends the distance interval of
    /// each suitcase, of which only the count matters.
    /// </summary>
    public void OpenSuitcases()
    {
        var boxes = request.Balance.General[General.DropChanceBoxes].StringValue.Split(',').Select(uint.Parse).ToArray();
        foreach (var (i, _) in request.Numbers<ushort>(BOX_INDEXES).Index())
            request.Ledger.Give(InventoryChangeType.CollectedBoxContent, boxes[Math.Min(i, boxes.Length - 1)], 1);
    }

    /// <summary>Grants the reward for the first star in a difficulty.</summary>
    public void GiveFirstReward(LevelData level, LevelDifficulty difficulty)
    {
        var (item, amount) =
            difficulty == LevelDifficulty.Hard
                ? (level.FirstRewardHardReference, level.FirstRewardHardAmount)
                : (level.FirstRewardReference, level.FirstRewardAmount);
        request.Ledger.Give(InventoryChangeType.FirstLevelReward, item, amount);
    }

    /// <summary>Rolls the level's random drop.</summary>
    public void RollDrop(LevelData level, LevelDifficulty difficulty, InventoryChangeType reason)
    {
        var (item, percent) =
            difficulty == LevelDifficulty.Hard
                ? (level.DropChanceHardReference, level.DropChanceHard)
                : (level.DropChanceReference, level.DropChance);
        var bonus = AbilityValues.Of(AbilityKind.General_AddBonusMaterialDropChance, agent, request.Player, request.Balance);
        if (request.Game.Random.NextDouble() * 100 < percent + bonus)
            request.Ledger.Give(reason, item, level.DropChanceAmount);
    }
}
