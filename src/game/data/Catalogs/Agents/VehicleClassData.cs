/*
 * Holds the driving, jumping and sliding values of vehicle classes, found either by class or by
 * environment. Both lookups scan the same catalog and return null without a match.
 */
using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>Movement settings of a vehicle class.</summary>
public class VehicleClassData : ItemData
{
    public VehicleClassType Class;
    public GameEnvironmentType Environment;
    public float Speed;
    public Curve JumpCurve = new();
    public float Jumpheight;
    public float JumpDistance;
    public float SwipeDistance;
    public float FallingSpeed;
    public string LocalizationName = "";
    public float SlideDistance;
    public float SwipeSpeed;

    public static VehicleClassData? GetData(VehicleClassType vehicleClass) =>
        AssetDataBase.Find(DataBaseType.VehicleClasses, vehicleClass, static (VehicleClassData data) => data.Class);

    /// <summary>
    /// Several classes may name the same environment; the first in authored order wins, so
    /// reordering the entries can change the result.
    /// </summary>
    public static VehicleClassData? GetData(GameEnvironmentType environment) =>
        AssetDataBase.Find(DataBaseType.VehicleClasses, environment, static (VehicleClassData data) => data.Environment);
}

public class VehicleClassDataBase : DataBase<VehicleClassData>;
