/*
 * Estimates income and costs from the balance tables, as averages rather than by simulating random
 * draws. Income and costs are keyed by item id, so a caller can divide one by the other to get
 * days. Boxes and keys never count as income themselves: Add replaces them with their expected
 * content until only other items are left. The constants describe the assumed player, and changing
 * one shifts every figure that builds on it.
 */
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Content.Balance;
using Talvo.Content.Levels;
using Talvo.Definitions;
using MysteryBoxType = Talvo.Definitions.MysteryBoxType;

namespace Talvo.Content.Tests.Balance;

/// <summary>
/// Models a non-paying player who plays 15 minutes a day: ten runs of 1,000 m, six of them missions. The player finds one suitcase per run,
/// collects under half of the coins, completes the tasks and claims everything free.
/// </summary>
internal sealed class FreePlayerModel
{
    private const int RunsPerDay = 10;
    private const int MissionsPerDay = 6;
    private const float ShareOfCoins = 0.43f;
    /// <summary>
    /// Metres between two lines of a scheme. A run has 1000 / 1.5 = 667 lines, of which 0.43 count,
    /// so CoinsPerRun is about 287 times the average number of lowercase letters, which stand for
    /// coins, in a line.
    /// </summary>
    private const float CoinSpacing = 1.5f;
    private const int DaysPerWeek = 7;

    private readonly BalanceService _balance = new();

    public FreePlayerModel(JObject balance) => _balance.InitBalance(balance);

    /// <summary>Coins collected in 1,000 m.</summary>
    public static float CoinsPerRun { get; } =
        ShareOfCoins
        * 1000
        / CoinSpacing
        * Schemes
            .Read(TableFile.In("Levels/Schemes"), new())
            .Grids.Average(scheme => scheme.Lines.Sum(line => line.Count(char.IsLower)) / (float)scheme.Lines.Length);

    /// <summary>
    /// Uses the experience of the last level as the total needed. The cast keeps the fraction of a
    /// day.
    /// </summary>
    public float DaysToLastLevel => _balance.XPSystem.GetLast()!.XP / (float)(RunsPerDay * ExperiencePerRun);

    /// <summary>
    /// Takes a run of 1,000 m as a score of 1,000.
    /// </summary>
    private int ExperiencePerRun => _balance.GetXPByScore(1000);

    /// <summary>The starting gifts plus the earnings of the first missions, at 1,000 m each.</summary>
    public float CoinsOfFirstHalfHour()
    {
        const int Missions = 12;
        // Adds up the coins in the two gift bundles and ignores their other items. Both General
        // rows must refer to bundles that have contents.
        var gifts = _balance
            .BundleContents.GetDataByReference(_balance.General[General.BaseInventoryBundle].Reference)!
            .Concat(_balance.BundleContents.GetDataByReference(_balance.General[General.TutorialBundle].Reference)!)
            .Where(content => content.RewardID == BalanceUtils.SOFT_CURRECY_ID)
            .Sum(content => content.RewardValue);
        var missions = Levels.Take(Missions).Where(level => level.FirstRewardReference == BalanceUtils.SOFT_CURRECY_ID);
        // The levels that the experience of twelve runs reaches; their coin rewards are added
        // below.
        var levels = _balance.XPSystem.Rows.Values.Where(level => level.XP <= Missions * ExperiencePerRun);
        return gifts
            + Missions * CoinsPerRun
            + missions.Sum(level => level.FirstRewardAmount)
            + levels.Sum(level => level.RewardTypes.Zip(level.RewardValues).Where(IsCoins).Sum(reward => reward.Second));

        static bool IsCoins((uint Item, int Amount) reward) => reward.Item == BalanceUtils.SOFT_CURRECY_ID;
    }

    /// <summary>The coin cost of two more agents, two extra ranks for the first, and three levels of each of its skills.</summary>
    public float CostOfFirstSteps()
    {
        var first = (uint)CharacterSkinType.Rennik1;
        // The first three rows of the first agent are its purchase and two more ranks. Of the
        // second agent only the first row counts.
        return _balance
            .CharacterSkinLevels.GetDataByReference(first)!
            .Take(3)
            .Append(_balance.CharacterSkinLevels.GetDataByReference((uint)CharacterSkinType.Yarla1)![0])
            .Concat(_balance.CharacterSkinAbilities.GetDataByReference(first)!.SelectMany(skill => UpgradesOf(skill).Take(3)))
            .Sum(row => row.GetPricevalue(BalanceUtils.SOFT_CURRECY_ID, 0));
    }

    /// <summary>The total cost of all ranks and upgrades, by currency.</summary>
    public Dictionary<uint, float> TotalCost()
    {
        var costs = new Dictionary<uint, float>();
        foreach (
            var row in _balance.CharacterSkinAbilities.Rows.Values.SelectMany(UpgradesOf).Concat(_balance.CharacterSkinLevels.Rows.Values)
        )
        foreach (var (type, value) in row.Price1Types.Zip(row.Price1Values))
            costs[type] = costs.GetValueOrDefault(type) + value;
        return costs;
    }

    /// <summary>The average daily income after the first days, by currency.</summary>
    public Dictionary<uint, float> DailyIncome()
    {
        var income = new Dictionary<uint, float>();
        Add(BalanceUtils.SOFT_CURRECY_ID, RunsPerDay * CoinsPerRun);
        Add((uint)MysteryBoxType.DropBox1, RunsPerDay);

        foreach (var level in Levels)
        {
            // Half of the daily missions use the normal drop chance and half the hard one, spread
            // evenly over the levels. With 30 levels, each gets 6 / 2 / 30 = 0.1 runs of either
            // sort a day.
            var runs = MissionsPerDay / 2f / Levels.Count();
            Add(level.DropChanceReference, runs * level.DropChance / 100f * level.DropChanceAmount);
            Add(level.DropChanceHardReference, runs * level.DropChanceHard / 100f * level.DropChanceAmount);
        }
        foreach (var rewards in _balance.DailyTaskReward.Rows.Values.GroupBy(row => row.Type))
        foreach (var reward in rewards)
            AddAll(reward.Reward1Types, reward.Reward1Values, 1f / rewards.Count());

        // Rows without an item are left out, also from the number of days that the rewards are
        // averaged over.
        var days = _balance.DailyLoginReward.Rows.Values.Where(row => row.Ref != 0).ToArray();
        foreach (var day in days)
            Add(day.Ref, (float)day.IntValue / days.Length);
        var deals = _balance.DailyDeal.Rows.Values.Where(deal => deal.IsFree()).ToArray();
        // Equals three free deals a day of average value.
        foreach (var deal in deals)
            Add(deal.RewardID, 3f * deal.RewardValue / deals.Length);
        // Level rewards come only once, so they are spread over the days to the last level. A list
        // holding just a 0 means no reward.
        foreach (var level in _balance.XPSystem.Rows.Values.Where(level => level.RewardTypes is not [0]))
            AddAll(level.RewardTypes, level.RewardValues, 1 / DaysToLastLevel);
        var league = _balance.EndlessLeague.Get((uint)EndlessLeagueType.EndlessLeague3);
        // Takes the second reward from the end, once a week.
        Add(league.RewardReferences[^2], (float)league.RewardValues[^2] / DaysPerWeek);
        return income;

        void AddAll(uint[] types, int[] values, float share)
        {
            foreach (var (type, value) in types.Zip(values))
                Add(type, value * share);
        }

        // Opens boxes recursively: 10 boxes with 20 coins each add 200 coins. BoxOf also accepts a
        // key, meaning the first item of a box's second price. A box must not lead back to itself
        // through its contents, or this would not end.
        void Add(uint item, float amount)
        {
            if (BoxOf(item) is { } box)
                foreach (var (thing, count) in ContentOf(box))
                    Add(thing, amount * count);
            else
                income[item] = income.GetValueOrDefault(item) + amount;
        }
    }

    private IEnumerable<LevelData> Levels =>
        _balance.Levels.GetDataByIds(_balance.Episodes.Get(_balance.GetEpisodeCampaignID).LevelReferences);

    /// <summary>
    /// An ability can be a gadget, a vehicle or a passive one, so the three upgrade tables are
    /// tried in turn. The reference must exist in one of them.
    /// </summary>
    private IEnumerable<BuyableBalanceData> UpgradesOf(CharacterSkinAbilityData skill) =>
        _balance.GadgetSkinUpgrades.GetDataByReference(skill.AbilityReference)
        ?? _balance.VehicleSkinUpgrades.GetDataByReference(skill.AbilityReference)
        ?? (IEnumerable<BuyableBalanceData>)_balance.PassiveAbilityUpgradeData.GetDataByReference(skill.AbilityReference)!;

    /// <summary>The box with this id, or the box that this key opens.</summary>
    private MysteryBoxData? BoxOf(uint item) =>
        _balance.MysteryBoxes[item]
        ?? _balance.MysteryBoxes.Rows.Values.FirstOrDefault(box => box.HasPrice2() && box.Price2Types[0] == item);

    private IEnumerable<(uint Item, float Count)> ContentOf(MysteryBoxData box)
    {
        var draws = _balance.MysteryBoxContents.GetDataByReference(box.ID)!;
        var weights = draws.Sum(draw => draw.Weight);
        foreach (var draw in draws)
        {
            var rewards = _balance.MysteryBoxReward.GetDataByReference(draw.ID)!;
            // Average count times the chance of the draw, shared equally among its rewards. Counts
            // of 1 to 3 with weight 25 of 100 and two rewards give 2 * 0.25 / 2 = 0.25 of each. A
            // draw of weight 0 is certain, and the check also avoids dividing by a total of 0.
            var count = (draw.MinCount + draw.MaxCount) / 2f * (draw.Weight == 0 ? 1 : (float)draw.Weight / weights) / rewards.Count;
            foreach (var reward in rewards)
                yield return (reward.RewardID, reward.RewardValue * count);
        }
    }
}
