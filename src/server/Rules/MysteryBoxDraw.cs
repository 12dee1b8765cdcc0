/*
 * Opens a box lazily: Open joins the unweighted parts with the one that DrawByWeight picks, then
 * rolls a count and that many rewards for each.
 */
using Talvo.Balance;
using Talvo.Balance.Data;

namespace Talvo.Server.Rules;

/// <summary>Rolls a mystery box: every unweighted content row, plus one weighted row chosen at random.</summary>
internal static class MysteryBoxDraw
{
    public static IEnumerable<(uint Item, int Amount)> Open(uint box, BalanceService balance, Random random)
    {
        var parts = (balance.MysteryBoxContents.GetDataByReference(box) ?? []).ToLookup(part => part.Weight > 0);
        foreach (var part in parts[false].Concat(DrawByWeight([.. parts[true]], random)))
        {
            var rewards = balance.MysteryBoxReward.GetDataByReference(part.ID) ?? [];
            // MaxCount is inclusive, and the same reward can be drawn repeatedly. A part without
            // rewards yields nothing.
            for (var left = random.Next(part.MinCount, part.MaxCount + 1); left > 0 && rewards.Count > 0; left--)
            {
                var reward = rewards[random.Next(rewards.Count)];
                yield return (reward.RewardID, Math.Max(reward.RewardValue, 1));
            }
        }
    }

    private static IEnumerable<MysteryBoxContentData> DrawByWeight(MysteryBoxContentData[] parts, Random random)
    {
        // With weights 3 and 1, draws 0 to 2 pick the first part and 3 the second. Without
        // weighted parts the result is empty.
        var draw = random.Next(parts.Sum(part => part.Weight));
        return parts.SkipWhile(part => (draw -= part.Weight) >= 0).Take(1);
    }
}
