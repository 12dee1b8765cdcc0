/*
 * Describes abilities as catalog entries, looked up by their kind through the shared asset
 * database.
 */
using Talvo.Definitions;

namespace Talvo.Data;

public class AbilityData : UniqueItemData<AbilityKind>
{
    /// <summary>
    /// Matches on each entry's Type; the result may be null.
    /// </summary>
    public static AbilityData? GetAbilityData(AbilityKind kind) =>
        AssetDataBase.Find(DataBaseType.Abilities, kind, static (AbilityData data) => data.Type);
}

public class AbilityDataBase : DataBase<AbilityData>;
