/*
 * Describes collectable puzzles by their icons and piece masks. An entry is found by type here, or
 * by balance id through AssetDataBase.GetCollectionMaterialAssetData; both return null without a
 * match.
 */
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>A collectable puzzle.</summary>
public class CollectionMaterialData : UniqueItemData<CollectionMaterialType>
{
    public AssetData? CurrencySpriteData;

    /// <summary>The masks of the puzzle pieces.</summary>
    public AssetData[] MaskData = [];

    public static CollectionMaterialData? GetCollectionMaterialData(CollectionMaterialType type) =>
        AssetDataBase.Find(DataBaseType.CollectionMaterial, type, static (CollectionMaterialData data) => data.Type);
}

public class CollectionMaterialDataBase : DataBase<CollectionMaterialData>;
