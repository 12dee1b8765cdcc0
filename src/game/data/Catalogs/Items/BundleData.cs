/*
 * Gives bundles an icon, id and type, with a first-match lookup by type.
 */
using Talvo.Definitions;

namespace Talvo.Data;

public class BundleData : UniqueItemData<BundleType>
{
    public static BundleData? GetBundleData(BundleType type) =>
        AssetDataBase.Find(DataBaseType.Bundles, type, static (BundleData data) => data.Type);
}

public class BundleDataBase : DataBase<BundleData>;
