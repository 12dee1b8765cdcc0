using Stage;

namespace Talvo.Track;

/// <summary>The road on which a ride starts if the run has a vehicle.</summary>
public class RoadVehicleIntro : Road
{
    /// <summary>Active if the run has a vehicle.</summary>
    public SceneObject? VehicleEnter;

    /// <summary>Active if the run has no vehicle.</summary>
    public SceneObject? VehicleBlocker;

    [Authored]
    private bool _hasVehicle;

    [Authored]
    private bool _wasInitited;

    public override void Activate()
    {
        base.Activate();
        if (VehicleBlocker.Exists())
            VehicleBlocker.IsActive = !_hasVehicle;
        if (VehicleEnter.Exists())
            VehicleEnter.IsActive = _hasVehicle;
    }

    /// <summary>Only the first call has an effect.</summary>
    /// <param name="canUseVehicleOnEnviroment">Unused.</param>
    public void SetVehicle(bool hasVehicle, SceneObject? vehicle, bool canUseVehicleOnEnviroment)
    {
        if (_wasInitited)
            return;
        _wasInitited = true;
        _hasVehicle = hasVehicle;
        if (!vehicle.Exists() || GetVehicleModeTrigger() is not { SpawnVehicle: true, VehicleParent: { } parent })
            return;
        var parked = Objects.Instantiate(vehicle, parent.Transform);
        parked.Transform.LocalPosition = default;
        parked.Transform.LocalRotation = System.Numerics.Quaternion.Identity;
        parked.IsActive = true;
    }

    private RoadTrigger? GetVehicleModeTrigger()
    {
        var triggers = new List<RoadTrigger>();
        SceneObject.GetAllInChildren(triggers);
        return triggers.Find(trigger => trigger.Type == RoadTrigger.TriggerType.VehicleMode);
    }
}
