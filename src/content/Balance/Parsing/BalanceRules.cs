/*
 * Runs all rules over the loaded balance and gathers what they report. Check is the entry point
 * and calls each rule in turn; the rules share no state and only read the tables, mostly through
 * Rows, which joins the rows of all tables so that a rule can pick them by type. References also
 * needs the JSON document, because it finds its columns by name. A row can be reported by several
 * rules.
 */
using Korvat.Json;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Content.Balance;

/// <summary>Cross-row constraints that the game relies on. Each error is returned with the id of the offending row.</summary>
internal static partial class BalanceRules
{
    /// <summary>Settings that the game never reads, so that they need no row.</summary>
    private static readonly General[] UnreadSettings =
    [
        General.None,
        General.FlyHeight,
        General.ReviveSpeedFallbackMultiplier,
        General.ReviveSpeedFallbackDuration,
        General.IntroDuration,
        General.AvoidPenaltyDurationSeconds,
        General.ProtectionTimeAfterRevive,
        General.PigeonsSpawnFrequencySeconds,
        General.SkellowDropFrequencySeconds,
        General.CarPickupTimePlus,
        General.UnlockLevelAgencyWars,
        General.TutorialCharacter,
        General.EnableEndlessBossFight,
        General.EndlessDefaultMinTimeBetweenBossFights,
        General.EndlessDefaultMaxTimeBetweenBossFights,
        General.EndlessDefaultBossHp,
        General.DropchanceDistanceBooster,
        General.FlyTime,
    ];

    /// <summary>
    /// The highest 'order' allowed; 0 and 255 both pass.
    /// </summary>
    private const int MaxOrder = 255;

    /// <summary>
    /// The spreads run every rule before the list is returned. An error does not stop the rules
    /// after it, so a later rule can still meet rows that an earlier one has reported, such as
    /// those with missing references. A new rule takes effect only when it is added here.
    /// </summary>
    public static IEnumerable<(uint Row, string Error)> Check(BalanceService balance, JObject document) =>
        [
            .. References(balance, document),
            .. Order(balance),
            .. Prices(balance),
            .. Levels(balance.CharacterSkinLevels),
            .. Levels(balance.GadgetSkinUpgrades),
            .. Levels(balance.VehicleSkinUpgrades),
            .. Levels(balance.PassiveAbilityUpgradeData),
            .. Agents(balance),
            .. Skills(balance),
            .. Episodes(balance),
            .. Targets(balance),
            .. Tasks(balance),
            .. Endless(balance),
            .. Contents(balance),
            .. Products(balance),
            .. DealSlots(balance),
            .. Discounts(balance),
            .. RequiredRows(balance),
        ];

    /// <summary>Checks that references point to existing rows and that 'ref' chains contain no cycle.</summary>
    private static IEnumerable<(uint, string)> References(BalanceService balance, JObject document)
    {
        // Reads the raw JSON to cover every column that starts with 'ref', and 'levels'. A single
        // value is wrapped in a list so that both forms take the same path. An id of 0 means no
        // reference, and an id whose kind has no table is passed over.
        foreach (var (_, table) in document)
        foreach (var row in table[TalvoBalanceKeys.PROTOTYPES].AsArray())
        foreach (var (key, value) in row.AsObject())
            if (key.StartsWith("ref") || key == "levels")
                foreach (uint id in value is JArray list ? list : new JArray([value]))
                    if (id != 0 && balance.BalanceTables.ContainsKey(BalanceUtils.GetKind(id)) && balance.GetBalanceData(id) == null)
                        yield return (row["id"], $"'{key}' references the missing row {BalanceUtils.FormatId(id)}");
        // Follows 'ref' upwards from each row until no row is found. If A references B and B
        // references A, the walk from A meets A again and reports it, and the walk from B reports
        // B. Rows that merely lead into a cycle are reported too.
        foreach (var row in Rows(balance))
        {
            var visited = new HashSet<uint>();
            for (var ancestor = row; ancestor != null; ancestor = balance.GetBalanceData(ancestor.Reference))
                if (!visited.Add(ancestor.ID))
                {
                    yield return (row.ID, "'ref' forms a cycle");
                    // Without this the walk would go round the cycle forever.
                    break;
                }
        }
    }

    /// <summary>
    /// Agents and XP rows are exempt, so their 'order' may lie outside the range.
    /// </summary>
    private static IEnumerable<(uint, string)> Order(BalanceService balance) =>
        Rows(balance)
            .OfType<SortedBalanceData>()
            .Where(row => row is not (CharacterSkinData or XPSystemData) && row.Order is < 0 or > MaxOrder)
            .Select(row => (row.ID, $"'order' is {row.Order}, not from 0 to {MaxOrder}"));

    /// <summary>
    /// Checks both prices of a row separately. A type list of just 0 stands for no price and is
    /// skipped, so its amount may be 0.
    /// </summary>
    private static IEnumerable<(uint, string)> Prices(BalanceService balance)
    {
        foreach (var row in Rows(balance).OfType<BuyableBalanceData>())
        foreach (var (types, values) in new[] { (row.Price1Types, row.Price1Values), (row.Price2Types, row.Price2Values) })
            if (types is not [0])
            {
                if (types.Length > BuyableBalanceData.MaxPriceEntries || types.Distinct().Count() < types.Length)
                    yield return (row.ID, $"a price has more than {BuyableBalanceData.MaxPriceEntries} currencies, or one of them twice");
                if (values.Any(value => value <= 0))
                    yield return (row.ID, "a price has an amount of 0 or less");
            }
    }

    /// <summary>
    /// The game uses the list index as the upgrade level. Level 0 is the unlock, so its price is not compared with the others.
    /// </summary>
    private static IEnumerable<(uint, string)> Levels<T>(UpgradeBalanceTable<T> upgrades)
        where T : UpgradeBalanceData
    {
        // The items come from the rows themselves, so each has at least one level and the lookup
        // is not null.
        foreach (var item in upgrades.Rows.Values.Select(row => row.Reference).Distinct())
        foreach (var (level, upgrade) in upgrades.GetDataByReference(item)!.Index())
        {
            // The position in the list must equal 'upgradelevel'. With levels 0, 1 and 3 the third
            // row is at position 2 and is reported. An unavailable level counts as a gap.
            if (upgrade.UpgradeLevel != level || !upgrade.IsAvailable)
                yield return (
                    upgrade.ID,
                    $"needs 'upgradelevel' {level}: the levels of an item count up from 0 with the ids, none left out"
                );
            // Starts at level 2, compared with level 1. Equal costs pass: 100 then 100 is fine,
            // 100 then 90 is reported. Only coins are compared, so other currencies may fall.
            if (level > 1 && CoinsFor(upgrade) < CoinsFor(upgrades.GetDataByReference(item)![level - 1]))
                yield return (upgrade.ID, "costs fewer coins than the level before");
        }

        static int CoinsFor(BuyableBalanceData row) => row.GetPricevalue(BalanceUtils.SOFT_CURRECY_ID, 0);
    }

    private static IEnumerable<(uint, string)> RequiredRows(BalanceService balance)
    {
        // The id has only the kind set, which is how BalanceDocument registers a table's title
        // line, as an empty table has no row to point at.
        foreach (IBalanceTable table in new IBalanceTable[] { balance.XPSystem, balance.Currencies, balance.CharacterSkins })
            if (table.GetBalanceDataRows().Count == 0)
                yield return (BalanceUtils.GetID(table.Kind, 0, 0, 0), "needs at least one row");
        // Every value of General needs a row unless UnreadSettings lists it, so adding a value to
        // the enum makes the check fail until one of the two is done.
        foreach (var setting in Enum.GetValues<General>().Except(UnreadSettings).Where(setting => !balance.General.ContainsKey(setting)))
            yield return ((uint)setting, $"needs a row for {setting}");
    }

    private static IEnumerable<BalanceData> Rows(BalanceService balance) =>
        balance.BalanceTables.Values.SelectMany(table => table.GetBalanceDataRows().Values);
}
