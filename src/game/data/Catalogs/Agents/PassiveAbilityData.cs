using Talvo.Definitions;

namespace Talvo.Data;

public class PassiveAbilityData : UniqueItemData
{
    public PassiveAbilityType Type;

    public static PassiveAbilityData? GetPassiveAbilityData(PassiveAbilityType type) =>
        AssetDataBase.Find(DataBaseType.PassiveAbilities, type, static (PassiveAbilityData data) => data.Type);
}

public class PassiveAbilityDataBase : DataBase<PassiveAbilityData>;
