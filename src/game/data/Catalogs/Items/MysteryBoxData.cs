/*
 * Adds an optional prefab to a mystery box's icon and id, with a first-match lookup by type.
 */
using Talvo.Definitions;

namespace Talvo.Data;

public class MysteryBoxData : UniqueItemData<MysteryBoxType>
{
    public AssetData? Prefab;

    public static MysteryBoxData? GetMysteryBoxData(MysteryBoxType type) =>
        AssetDataBase.Find(DataBaseType.MysteryBoxes, type, static (MysteryBoxData data) => data.Type);
}

public class MysteryBoxDataBase : DataBase<MysteryBoxData>;
