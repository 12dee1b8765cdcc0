/*
 * Ties a vehicle type to its prefabs, camera and cinematics. Movement values are kept apart: the
 * Class field is the key that VehicleClassData.GetData accepts, so vehicles can share one set.
 */
using Talvo.Definitions;

namespace Talvo.Data;

public class VehicleData : UniqueItemData<VehicleType>
{
    public VehicleClassType Class;

    /// <summary>The prefab used in runs.</summary>
    public AssetData MainPrefab = new();
    public AssetData? Camera;

    /// <summary>The prefab used in menus.</summary>
    public AssetData? UIPrefab;
    public AssetData? CinematicIntro;
    public AssetData? CinematicOutro;

    public static VehicleData? GetData(VehicleType type) =>
        AssetDataBase.Find(DataBaseType.Vehicles, type, static (VehicleData data) => data.Type);
}

public class VehicleDataBase : DataBase<VehicleData>;
