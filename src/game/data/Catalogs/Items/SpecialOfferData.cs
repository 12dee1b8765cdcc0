/*
 * Gives special offers an icon and id, found by type, or null if unlisted.
 */
using Talvo.Definitions;

namespace Talvo.Data;

public class SpecialOfferData : UniqueItemData<SpecialOfferType>
{
    public static SpecialOfferData? GetData(SpecialOfferType type) =>
        AssetDataBase.Find(DataBaseType.SpecialOffer, type, static (SpecialOfferData data) => data.Type);
}

public class SpecialOfferDataBase : DataBase<SpecialOfferData>;
