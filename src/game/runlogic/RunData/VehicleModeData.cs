using Stage;
using Talvo.Data;

namespace Talvo.GameLogic;

/// <summary>The vehicle data of a run.</summary>
public class VehicleModeData
{
    public uint ID;

    /// <summary>In seconds; 0 if the run has no ride.</summary>
    public float Duration;
    public SceneObject? VehicleAsset;
    public Director? IntroAsset;
    public Director? OutroAsset;
    public VehicleClassData? ClassData;
    public VirtualCamera? Camera;
    public bool CanUseVehicleOnEnvironment;

    public bool IsVehicleModeEnabled => Duration > 0;

    public void CleanUpAssets()
    {
        IntroAsset = OutroAsset = null;
        VehicleAsset = null;
    }
}
