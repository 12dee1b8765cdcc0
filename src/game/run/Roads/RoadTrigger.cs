using System.Numerics;
using Stage;
using Talvo.Character;

namespace Talvo.Track;

/// <summary>A trigger volume that affects the runner. <see cref="Type"/> determines which fields are used.</summary>
public partial class RoadTrigger : Script
{
    /// <summary>The voice line of a speech event.</summary>
    public ActionType speechActionType;
    public TriggerType Type;

    /// <summary>The lane that a protected runner is moved to instead of dying.</summary>
    public Lane EscapeLane = Lane.Middle;
    public LaneObjectObstacle.DeathAnimation DeathType = LaneObjectObstacle.DeathAnimation.DeathAvoid;

    /// <summary>The lanes that a runner on foot may use from here on.</summary>
    public Lane EnabledLanes;

    /// <summary>The lanes that a flying runner may use from here on.</summary>
    public Lane FlyLanes;

    /// <summary>Moves a flying runner to <see cref="SwapFlyLane"/>.</summary>
    public bool ForceSwapFlyLane;

    /// <summary>Restores the road's own lanes for a flying runner.</summary>
    public bool ResetEnabledLanes;

    /// <summary>Disables the gadget from here on.</summary>
    public bool IsDisabled;
    public Lane SwapFlyLane;
    public Vector3 FlyOffset;
    public bool ToDefaultOffset;
    public bool FlyCanEnd;

    /// <summary>The forward flight speed.</summary>
    public float Speed;
    public float VerticalSpeed;
    public float HorizontalSpeed;
    public bool ToDefaultSpeed;

    /// <summary>Whether the parked vehicle is instantiated under <see cref="VehicleParent"/>.</summary>
    public bool SpawnVehicle;
    public SceneObject? VehicleParent;
}
