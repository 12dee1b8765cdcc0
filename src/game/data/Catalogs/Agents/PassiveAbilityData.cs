/*
 * Gives passive abilities a catalog entry with only the inherited icon, id and type, found by a
 * first-match scan.
 */
using Talvo.Definitions;

namespace Talvo.Data;

public class PassiveAbilityData : UniqueItemData<PassiveAbilityType>
{
    public static PassiveAbilityData? GetPassiveAbilityData(PassiveAbilityType type) =>
        AssetDataBase.Find(DataBaseType.PassiveAbilities, type, static (PassiveAbilityData data) => data.Type);
}

public class PassiveAbilityDataBase : DataBase<PassiveAbilityData>;
