using System.Numerics;
using Stage;
using Talvo.Character;

namespace Talvo.Track;

/// <summary>Asks something of the runner who comes through. Which fields count is up to its <see cref="Type"/>.</summary>
public partial class RoadTrigger : Script
{
    /// <summary>The voice line of a speech event.</summary>
    public ActionType speechActionType;
    public TriggerType Type;

    /// <summary>Where a protected runner goes instead of dying.</summary>
    public Lane EscapeLane = Lane.Middle;
    public LaneObjectObstacle.DeathAnimation DeathType = LaneObjectObstacle.DeathAnimation.DeathAvoid;

    /// <summary>The lanes that a runner on foot may use from here on.</summary>
    public Lane EnabledLanes;

    /// <summary>The lanes that a flying runner may use from here on.</summary>
    public Lane FlyLanes;

    /// <summary>Sends a flying runner to <see cref="SwapFlyLane"/>.</summary>
    public bool ForceSwapFlyLane;

    /// <summary>Gives a flying runner the lanes of the road again.</summary>
    public bool ResetEnabledLanes;

    /// <summary>The gadget may not be used from here on.</summary>
    public bool IsDisabled;
    public Lane SwapFlyLane;
    public Vector3 FlyOffset;
    public bool ToDefaultOffset;
    public bool FlyCanEnd;

    /// <summary>The speeds of a flying runner.</summary>
    public float Speed;
    public float VerticalSpeed;
    public float HorizontalSpeed;
    public bool ToDefaultSpeed;

    /// <summary>Whether the vehicle waits here, below <see cref="VehicleParent"/>.</summary>
    public bool SpawnVehicle;
    public SceneObject? VehicleParent;
}
