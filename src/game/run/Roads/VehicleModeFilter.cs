using Stage;

namespace Talvo.Track;

/// <summary>Parks the run's vehicle on the vehicle intro roads, or blocks their entrance.</summary>
public class VehicleModeFilter(bool canUseVehicle, SceneObject? vehicleAsset, bool canUseVehicleOnEnviroment) : RoadFilter
{
    public Road Filter(Road road)
    {
        if (road is not RoadVehicleIntro intro)
            return road;
        if (canUseVehicle)
            intro.SetRoadLogicConstraintToApply(TalvoRoadLogicConstraint.CanUseVehicleAbility);
        intro.InitRoadLogic();
        intro.SetVehicle(canUseVehicle, vehicleAsset, canUseVehicleOnEnviroment);
        return intro;
    }
}
