using Talvo.Definitions;

namespace Talvo.Data;

public class AbilityData : UniqueItemData
{
    public AbilityKind Type;

    public static AbilityData? GetAbilityData(AbilityKind kind) =>
        AssetDataBase.Find(DataBaseType.Abilities, kind, static (AbilityData data) => data.Type);
}

public class AbilityDataBase : DataBase<AbilityData>;
