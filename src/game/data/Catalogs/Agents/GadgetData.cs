/*
 * Maps each gadget type to its optional prefabs; the lookup returns the first catalog match, or
 * null.
 */
using Talvo.Definitions;

namespace Talvo.Data;

public class GadgetData : UniqueItemData<GadgetType>
{
    public AssetData? Prefab;
    public AssetData? LaneObjectPrefab;

    public static GadgetData? GetGadgetData(GadgetType type) =>
        AssetDataBase.Find(DataBaseType.Gadgets, type, static (GadgetData data) => data.Type);
}

public class GadgetDataBase : DataBase<GadgetData>;
