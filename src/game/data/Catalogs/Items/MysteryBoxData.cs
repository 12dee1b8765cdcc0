using Talvo.Definitions;

namespace Talvo.Data;

public class MysteryBoxData : UniqueItemData
{
    public AssetData? Prefab;
    public MysteryBoxType Type;

    public static MysteryBoxData? GetMysteryBoxData(MysteryBoxType type) =>
        AssetDataBase.Find(DataBaseType.MysteryBoxes, type, static (MysteryBoxData data) => data.Type);
}

public class MysteryBoxDataBase : DataBase<MysteryBoxData>;
