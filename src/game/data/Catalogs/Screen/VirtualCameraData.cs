/*
 * Registers camera prefabs under their asset name; GetData compares names exactly, including case,
 * and returns null without a match.
 */
using Stage;

namespace Talvo.Data;

[Authored]
public class VirtualCameraData : IData
{
    public AssetData Prefab = new();

    public static VirtualCameraData? GetData(string name) =>
        AssetDataBase.Find(DataBaseType.VirtualCameras, name, static (VirtualCameraData data) => data.Prefab.Name);
}

public class VirtualCameraDataBase : DataBase<VirtualCameraData>;
