/*
 * Checks the loaded balance for faults that only show when rows are compared with each other.
 * Check joins the results of one method per subject, and each result pairs a row id with a
 * message, which BalanceDocument turns into a file location. References also reads the JSON
 * document, because its messages name the key as it was written; the other rules use the typed
 * rows of BalanceService. Nothing here throws for a broken rule, so one build can list the faults
 * of several rules.
 */
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Content.Balance;

/// <summary>What the game relies on between the rows. Each fault comes with the row to look at.</summary>
internal static class BalanceRules
{
    private const int MaxPriceEntries = 4;
    /// <summary>
    /// The limit itself is allowed: an order of 255 passes and 256 is reported.
    /// </summary>
    private const int MaxOrder = 255;

    /// <summary>
    /// The four upgrade tables share the rule in Levels: the position of a row among those of its
    /// item must equal its UpgradeLevel. Levels 0, 1, 3 are therefore reported at position 2, where
    /// 3 stands instead of 2.
    /// </summary>
    public static IEnumerable<(uint Row, string Fault)> Check(BalanceService balance, JObject document) =>
        [
            .. References(balance, document),
            .. Order(balance),
            .. Prices(balance),
            .. Levels(balance.CharacterSkinLevels),
            .. Levels(balance.GadgetSkinUpgrades),
            .. Levels(balance.VehicleSkinUpgrades),
            .. Levels(balance.PassiveAbilityUpgradeData),
            .. Agents(balance),
            .. Episodes(balance),
            .. Endless(balance),
            .. Needed(balance),
        ];

    /// <summary>Ids lead to rows, and what belongs to something else does not in the end belong to itself.</summary>
    private static IEnumerable<(uint, string)> References(BalanceService balance, JObject document)
    {
        // A single value is wrapped in an array so that one loop serves both shapes. An id of 0
        // means no reference, and an id whose kind has no table here is passed over.
        foreach (var (_, table) in document)
        foreach (var row in table[TalvoBalanceKeys.PROTOTYPES].AsArray())
        foreach (var (key, value) in row.AsObject())
            if (key.StartsWith("ref") || key == "levels")
                foreach (uint id in value is JArray list ? list : new JArray([value]))
                    if (id != 0 && balance.BalanceTables.ContainsKey(BalanceUtils.GetKind(id)) && balance.GetBalanceData(id) == null)
                        yield return (row["id"], $"'{key}' leads to {BalanceUtils.Show(id)}, which is not there");
        foreach (var row in Rows(balance))
        {
            // The walk goes from the row up through its references until no row is found. With A
            // to B to A, the second A is already in the set, and the break ends a walk that would
            // otherwise go on forever. A row outside the circle that leads into it is reported as
            // well.
            var met = new HashSet<uint>();
            for (var above = row; above != null; above = balance.GetBalanceData(above.Reference))
                if (!met.Add(above.ID))
                {
                    yield return (row.ID, "'ref' leads in a circle");
                    break;
                }
        }
    }

    /// <summary>
    /// CharacterSkinData and XPSystemData are exempt from the range.
    /// </summary>
    private static IEnumerable<(uint, string)> Order(BalanceService balance) =>
        Rows(balance)
            .OfType<SortedBalanceData>()
            .Where(row => row is not (CharacterSkinData or XPSystemData) && row.Order is < 0 or > MaxOrder)
            .Select(row => (row.ID, $"'order' is {row.Order}, not from 0 to {MaxOrder}"));

    private static IEnumerable<(uint, string)> Prices(BalanceService balance)
    {
        // A type list of just 0 stands for no price and is skipped. Each of the two prices is
        // judged alone, so one row can yield several faults.
        foreach (var row in Rows(balance).OfType<BuyableBalanceData>())
        foreach (var (types, values) in new[] { (row.Price1Types, row.Price1Values), (row.Price2Types, row.Price2Values) })
            if (types is not [0])
            {
                // Distinct drops repeats, so three entries with two different currencies give 2 <
                // 3 and are reported.
                if (types.Length > MaxPriceEntries || types.Distinct().Count() < types.Length)
                    yield return (row.ID, $"a price has more than {MaxPriceEntries} currencies, or one of them twice");
                if (values.Any(value => value <= 0))
                    yield return (row.ID, "a price has an amount of 0 or less");
            }
    }

    /// <summary>The game takes the place in the list for the level.</summary>
    private static IEnumerable<(uint, string)> Levels<T>(UpgradeBalanceTable<T> upgrades)
        where T : UpgradeBalanceData =>
        from item in upgrades.Rows.Values.Select(row => row.Reference).Distinct()
        from upgrade in upgrades.GetDataByReference(item)!.Index()
        where upgrade.Item.UpgradeLevel != upgrade.Index || !upgrade.Item.IsAvailable
        select (
            upgrade.Item.ID,
            $"needs 'upgradelevel' {upgrade.Index}: the levels of an item count up from 0 with the ids, none left out"
        );

    private static IEnumerable<(uint, string)> Agents(BalanceService balance)
    {
        // A null from GetDataByReference is taken to mean that no row refers to the agent.
        foreach (var agent in balance.CharacterSkins.Rows.Keys)
        {
            if (balance.CharacterSkinLevels.GetDataByReference(agent) == null)
                yield return (agent, $"needs ranks in {balance.CharacterSkinLevels.Name}");
            if (balance.CharacterSkinAbilities.GetDataByReference(agent) == null)
                yield return (agent, $"needs skills in {balance.CharacterSkinAbilities.Name}");
        }
        // An ability may have its levels in any one of the three upgrade tables, so a new kind of
        // ability with its own table must be added to HasLevels, and to Check for its level order.
        foreach (var skill in balance.CharacterSkinAbilities.Rows.Values)
            if (!HasLevels(skill.AbilityReference))
                yield return (skill.ID, $"{BalanceUtils.Show(skill.AbilityReference)} has no levels in a table of upgrades");

        bool HasLevels(uint item) =>
            balance.GadgetSkinUpgrades.GetDataByReference(item) != null
            || balance.VehicleSkinUpgrades.GetDataByReference(item) != null
            || balance.PassiveAbilityUpgradeData.GetDataByReference(item) != null;
    }

    /// <summary>An episode lists its levels, and they name it. A level that nobody may choose stands in no list.</summary>
    private static IEnumerable<(uint, string)> Episodes(BalanceService balance)
    {
        // The fault goes to the level, not to the episode that lists it. Only this direction is
        // tested: a level may name an episode that does not list it.
        foreach (var episode in balance.Episodes.Rows.Values)
        foreach (var level in balance.Levels.GetDataByIds(episode.LevelReferences).Where(level => level.Reference != episode.ID))
            yield return (level.ID, $"is in the 'levels' of {BalanceUtils.Show(episode.ID)}, but has another 'ref'");
        // Stars and rewards belong together by position, so three stars with two rewards are
        // reported.
        foreach (var episode in balance.Episodes.Rows.Values.Where(episode => episode.Stars.Length != episode.Rewards.Length))
            yield return (episode.ID, "needs a reward for each of its 'stars'");
        // This loop covers levels in no list too, so they also need an existing episode and a
        // speed above 0.
        foreach (var level in balance.Levels.Rows.Values)
        {
            if (balance.Episodes[level.Reference] == null)
                yield return (level.ID, "needs its episode in 'ref'");
            if (level.StartSpeedMultiplier <= 0)
                yield return (level.ID, "needs a 'startspeedmultiplier': without one the agent stands still");
        }
    }

    private static IEnumerable<(uint, string)> Endless(BalanceService balance) =>
        [
            .. balance
                .EndlessLeague.Rows.Values.Where(league => league.SubID is < 1 or > 5)
                .Select(league => (league.ID, "leagues end with 1 to 5")),
            .. balance
                .EndlessLeague.Rows.Values.Where(league => league.RewardPlayerCounts.Length != league.RewardReferences.Length)
                .Select(league => (league.ID, "needs a reward for each of its 'rewardplayercounts'")),
            .. balance
                .LiveOpsEndless.Rows.Values.Where(row => row.References is null or [])
                .Select(row => (row.ID, "needs its leagues in 'refs'")),
        ];

    /// <summary>
    /// What is missing has no line of its own. An empty table is reported under row 0.0.0 of its
    /// kind, which BalanceDocument marks with the file's first line, and a missing setting falls
    /// back to that same mark through PlaceOf.
    /// </summary>
    private static IEnumerable<(uint, string)> Needed(BalanceService balance)
    {
        foreach (IBalanceTable table in new IBalanceTable[] { balance.XPSystem, balance.Currencies, balance.CharacterSkins })
            if (table.GetBalanceDataRows().Count == 0)
                yield return (BalanceUtils.GetID(table.Kind, 0, 0, 0), "needs at least one row");
        foreach (
            var setting in Enum.GetValues<General>().Where(setting => setting != General.None && !balance.General.ContainsKey(setting))
        )
            yield return ((uint)setting, $"needs a row for {setting}");
    }

    /// <summary>
    /// Rules that filter this list with OfType also cover a new table, as long as its row type
    /// derives from the base class they ask for.
    /// </summary>
    private static IEnumerable<BalanceData> Rows(BalanceService balance) =>
        balance.BalanceTables.Values.SelectMany(table => table.GetBalanceDataRows().Values);
}
