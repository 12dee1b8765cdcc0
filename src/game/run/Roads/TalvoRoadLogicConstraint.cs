/*
 * Keys the alternative road logics held by RoadLogicConstraint and is passed by VehicleModeFilter.
 */
namespace Talvo.Track;

public enum TalvoRoadLogicConstraint
{
    CanUseVehicleAbility = 0,
}
