/*
 * Loads the catalogs as one set and answers lookups by key or by balance id. Static helpers in the
 * data classes call Find or All, which go through Instance and so trigger loading when needed. A
 * DataBaseType value serves as the index into the loaded array, which follows the order of
 * Catalogs. Searches are linear and return shared entries, so changing a result changes the
 * catalog for later callers.
 */
using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>All catalogs, loaded together on first use.</summary>
public sealed partial class AssetDataBase
{
    /// <summary>
    /// Only kinds listed here resolve to a catalog; a new kind needs a row, or GetDataBaseType
    /// answers MAX.
    /// </summary>
    private static readonly Dictionary<GameDataKind, DataBaseType> _dataBaseKinds = new()
    {
        [GameDataKind.CharacterSkin] = DataBaseType.Characters,
        [GameDataKind.VehicleSkin] = DataBaseType.Vehicles,
        [GameDataKind.Currency] = DataBaseType.Currencies,
        [GameDataKind.MysteryBox] = DataBaseType.MysteryBoxes,
        [GameDataKind.GadgetSkin] = DataBaseType.Gadgets,
        [GameDataKind.GameMode] = DataBaseType.GameModes,
        [GameDataKind.PigeonSkin] = DataBaseType.Pigeons,
        [GameDataKind.PassiveAbility] = DataBaseType.PassiveAbilities,
        [GameDataKind.Boss] = DataBaseType.Bosses,
        [GameDataKind.Objectives] = DataBaseType.Objectives,
        [GameDataKind.Ability] = DataBaseType.Abilities,
        [GameDataKind.Bundle] = DataBaseType.Bundles,
        [GameDataKind.Environment] = DataBaseType.Environments,
        [GameDataKind.CollectionMaterial] = DataBaseType.CollectionMaterial,
        [GameDataKind.SpecialOffer] = DataBaseType.SpecialOffer,
        [GameDataKind.EndlessLeague] = DataBaseType.EndlessLeague,
    };

    private static AssetDataBase? _instance;
    /// <summary>
    /// Runs on each construction, before the constructor body. If one catalog fails to load, the
    /// exception keeps the new object out of _instance, and the next access tries again.
    /// </summary>
    private readonly IDataBase[] _dataBases = [.. Catalogs.Select(catalog => Load(catalog.Path))];

    private AssetDataBase() { }

    /// <summary>True loads bundles from the application's files instead of the server.</summary>
    public static bool UseLocalAssetBundles { get; set; }

    /// <summary>Reloaded only after the stage has been reset.</summary>
    public static AssetDataBase Instance => _instance?._dataBases[0].Exists() == true ? _instance : _instance = new();

    /// <summary>Returns the catalog's own array, not a copy.</summary>
    public IData[] GetDatas(DataBaseType db) => _dataBases[(int)db].Data;

    /// <summary>Returns <see cref="DataBaseType.MAX"/> for kinds without a catalog.</summary>
    public DataBaseType GetDataBaseType(GameDataKind kind) => _dataBaseKinds.GetValueOrDefault(kind, DataBaseType.MAX);

    /// <summary>Searches all catalogs in order.</summary>
    public UniqueItemData? GetItemAssetData(uint uniqueID) => Find<UniqueItemData>(uniqueID);

    /// <summary>
    /// Passing MAX throws, because its value, 32, lies just past the last index, 31.
    /// </summary>
    public UniqueItemData? GetItemAssetData(DataBaseType db, uint uniqueID) => Find<UniqueItemData>(GetDatas(db), uniqueID);

    /// <summary>
    /// Walks the catalogs from the start, but the type test in Find skips entries of other classes,
    /// even if their id matches.
    /// </summary>
    public CollectionMaterialData? GetCollectionMaterialAssetData(uint uniqueID) => Find<CollectionMaterialData>(uniqueID);

    /// <summary>Returns all entries of a catalog.</summary>
    internal static T[] All<T>(DataBaseType db)
        where T : class, IData => (T[])Instance.GetDatas(db);

    /// <summary>Returns the catalog's first entry with the key, or null.</summary>
    internal static T? Find<T, TKey>(DataBaseType db, TKey key, Func<T, TKey> keyOf)
        where T : class, IData
    {
        // T must fit the catalog's entry class, or the array cast in All throws. The default
        // comparer copes with null, so an entry whose name is null is simply passed over when
        // searching for a real name.
        foreach (var data in All<T>(db))
            if (EqualityComparer<TKey>.Default.Equals(keyOf(data), key))
                return data;
        return null;
    }

    /// <summary>
    /// The cast yields null both for an absent asset and for one that is not a catalog, so either
    /// case ends in this exception.
    /// </summary>
    private static IDataBase Load(string path) =>
        PackedResources.Load<DataAsset>(path) as IDataBase ?? throw new InvalidDataException($"The catalog '{path}' is missing.");

    private T? Find<T>(uint uniqueID)
        where T : UniqueItemData
    {
        // Catalog order decides between equal ids: one used in Characters (3) and Vehicles (5)
        // yields the character.
        foreach (var dataBase in _dataBases)
            if (Find<T>(dataBase.Data, uniqueID) is { } found)
                return found;
        return null;
    }

    private static T? Find<T>(IData[] datas, uint uniqueID)
        where T : UniqueItemData
    {
        foreach (var data in datas)
            if (data is T item && item.UniqueID == uniqueID)
                return item;
        return null;
    }
}
