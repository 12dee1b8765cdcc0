using Stage;
using Talvo.Data;

namespace Talvo.GameLogic;

/// <summary>The ride of a run.</summary>
public class VehicleModeData
{
    public uint ID;

    /// <summary>Seconds; 0 for a run without a ride.</summary>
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
