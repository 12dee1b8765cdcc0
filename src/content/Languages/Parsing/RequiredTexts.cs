/*
 * Collects the ids of strings that must exist, from three sources: constants in code, rows of the
 * balance tables and fields of assets. LanguageContent checks the first two while it packs the
 * languages, and the third in a separate call once the assets exist. Duplicates are left in, since
 * the check removes them.
 */
using System.Collections;
using System.Reflection;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.Content.Languages;

/// <summary>Lists the localization ids that the game looks up.</summary>
internal static class RequiredTexts
{
    /// <summary>
    /// Becomes the middle part of an id, so it must equal the column heading in the language
    /// tables, from which Language.IdOf builds the same id.
    /// </summary>
    private const string Name = "name";
    private const string Description = "description";

    /// <summary>The localized fields of each balance table. The descriptions of daily task types are optional.</summary>
    private static readonly Dictionary<string, string[]> LocalizedFields = new()
    {
        [TalvoBalanceKeys.CURRENCY] = [Name, Description],
        [TalvoBalanceKeys.CHARACTER_SKIN] = [Name, Description],
        [TalvoBalanceKeys.VEHICLE_SKIN] = [Name, Description],
        [TalvoBalanceKeys.GADGET_SKIN] = [Name, Description],
        [TalvoBalanceKeys.PASSIVE_ABILITY] = [Name, Description],
        [TalvoBalanceKeys.ABILITY] = [Name, Description],
        [TalvoBalanceKeys.PIGEON_SKIN] = [Name],
        [TalvoBalanceKeys.OBJECTIVE] = [Name, Description],
        [TalvoBalanceKeys.BUNDLE] = [Name, Description],
        [TalvoBalanceKeys.MYSTERY_BOX] = [Name, Description],
        [TalvoBalanceKeys.COLLECTION_MATERIAL] = [Name, Description],
        [TalvoBalanceKeys.EPISODE] = [Name, Description],
        [TalvoBalanceKeys.ENVIRONMENT] = [Name],
        [TalvoBalanceKeys.BOSS] = [Name],
        [TalvoBalanceKeys.GAME_MODE] = [Name],
        [TalvoBalanceKeys.ENDLESS_LEAGUE] = [Name],
        [TalvoBalanceKeys.DAILY_LOGIN_REWARD] = [Name],
        [TalvoBalanceKeys.GENERAL] = [Name],
    };

    /// <summary>
    /// The fields are static, so GetValue needs no instance. The cast requires each public static
    /// field of LocalizationKeys to be a string.
    /// </summary>
    public static IEnumerable<string> OfCode() =>
        typeof(LocalizationKeys).GetFields(BindingFlags.Public | BindingFlags.Static).Select(key => (string)key.GetValue(null)!);

    /// <summary>
    /// Tables missing from LocalizedFields contribute nothing. A shown row with ID 7 in the BOSS
    /// table yields one id, which ends in "_name_7"; in the ABILITY table it yields a second one
    /// for the description.
    /// </summary>
    public static IEnumerable<string> Of(BalanceService balance) =>
        from table in balance.BalanceTables.Values
        from row in table.GetBalanceDataRows().Values.Where(IsShown)
        from field in LocalizedFields.GetValueOrDefault(table.Name) ?? []
        select $"{table.Name}_{field}_{row.ID}";

    /// <summary>The localization ids in an asset: the values of string fields whose name contains "localization".</summary>
    public static IEnumerable<string> Of(StageObject asset)
    {
        if (asset is not SceneObject item)
            return asset is DataAsset ? InFields(asset) : [];
        var components = new List<Component>();
        // Inactive children count too, because their texts can appear once they are activated.
        item.GetAllInChildren(components, includeInactive: true);
        return components.SelectMany(InFields);
    }

    /// <summary>Video and real-money currencies are never displayed, and only one general setting has a name.</summary>
    private static bool IsShown(BalanceData row) =>
        row switch
        {
            CurrencyData currency => !currency.IsVideo() && !currency.IsIAP(),
            DailyLoginRewardData reward => reward.Ref != 0,
            GeneralData setting => setting.ID == (uint)General.EndGameVideoReward,
            _ => true,
        };

    /// <summary>
    /// Takes a string directly if its field's name marks it as an id, and passes other values to
    /// In, which calls back here for nested objects. In yields nothing for a string, so unmarked
    /// strings drop out. Empty ids mean that no text is set.
    /// </summary>
    private static IEnumerable<string> InFields(object owner) =>
        from field in SerializedFields.Of(owner.GetType())
        let value = field.GetValue(owner)
        from id in value is string text && IsTextId(field) ? [text] : In(value)
        where id != ""
        select id;

    private static bool IsTextId(FieldInfo field) =>
        SerializedFields.NameOf(field).Contains("localization", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// The order of the cases matters: a string is also an IEnumerable, and so is a map, of which
    /// just the values are searched. References to a StageObject are not followed, so each asset
    /// answers for its own fields. Visited objects are not tracked, so nested plain objects must
    /// not form a cycle.
    /// </summary>
    private static IEnumerable<string> In(object? value) =>
        value switch
        {
            null or string or StageObject => [],
            IDictionary map => In(map.Values),
            IEnumerable list => list.Cast<object?>().SelectMany(In),
            _ when value.GetType() is { IsPrimitive: false, IsEnum: false } => InFields(value),
            _ => [],
        };
}
