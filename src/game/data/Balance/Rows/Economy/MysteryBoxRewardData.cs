/*
 * One possible result of a mystery box draw, parsed by ContentBalanceData.
 */
using Korvat.Json;

namespace Talvo.Balance.Data;

public class MysteryBoxRewardData(JObject row) : ContentBalanceData(row)
{
    public uint Reward => RewardID;
}
