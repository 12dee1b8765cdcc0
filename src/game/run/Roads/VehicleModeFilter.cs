using Stage;

namespace Talvo.Track;

/// <summary>Puts the run's vehicle on the roads where rides begin, or closes them.</summary>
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
