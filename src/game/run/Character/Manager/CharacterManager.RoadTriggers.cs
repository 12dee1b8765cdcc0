/*
 * Turns road triggers reported by the runner's collider into changes of movement, mode, speech or
 * gadgets. OnCollidedToRoadTrigger handles the general types itself and passes the rest to
 * ChangeFlight, which runs only if a fly control exists. Lane limits are kept separately for the
 * on-foot and the fly control, so each has its own trigger type.
 */
using Talvo.Track;

namespace Talvo.Character;

/// <content>Handles road triggers.</content>
public partial class CharacterManager
{
    /// <summary>Invoked when the vehicle ride should start.</summary>
    public Action? VehicleMode { get; set; }

    public void OnCollidedToRoadTrigger(RoadTrigger trigger)
    {
        switch (trigger.Type)
        {
            case RoadTrigger.TriggerType.Death:
                // Only a living runner on foot can die here. HandleDeathTrigger has the last word:
                // if it returns false, the runner lives on and a later trigger is tried again.
                if (!_isCharacterDied && IsRunMode())
                    _isCharacterDied = _characterControl!.HandleDeathTrigger(trigger);
                break;
            case RoadTrigger.TriggerType.VehicleMode:
                VehicleMode?.Invoke();
                break;
            case RoadTrigger.TriggerType.LaneConstraint:
                _characterControl?.RoadTriggerLaneConstraint(true);
                _characterControl?.SetEnabledLanes(trigger.EnabledLanes);
                break;
            case RoadTrigger.TriggerType.BossMode:
                BossFightActivate?.Invoke();
                break;
            case RoadTrigger.TriggerType.SpeechEvent:
                _actor.SpeechEvent(trigger.speechActionType);
                break;
            case RoadTrigger.TriggerType.GadgetConstraint:
                _abilityManager.ToggleGadgetDisable(trigger.IsDisabled);
                break;
            default:
                // Flight settings are applied even while the runner is not flying, because only
                // the existence of the control is checked.
                if (_flyControl is not null)
                    ChangeFlight(_flyControl, trigger);
                break;
        }
    }

    private void ChangeFlight(FlyControl flight, RoadTrigger trigger)
    {
        switch (trigger.Type)
        {
            case RoadTrigger.TriggerType.FlyConstraint:
                // A reset takes the lanes of the current road and lifts the constraint, so it
                // needs a road. Otherwise the trigger's own lanes apply and the constraint is
                // switched on.
                flight.SetEnabledLanes(trigger.ResetEnabledLanes ? GetCurrentRoad()!.RoadLogicInstance.EnabledLanes : trigger.FlyLanes);
                flight.RoadTriggerLaneConstraint(!trigger.ResetEnabledLanes);
                // A forced swap needs active flight, and a reset suppresses it.
                if (!trigger.ResetEnabledLanes && trigger.ForceSwapFlyLane && IsFlyMode())
                    flight.ForceSwapLane(trigger.SwapFlyLane);
                break;
            // The guarded case must come before the plain one, which then handles only triggers
            // with an explicit offset. The speed cases below work the same way.
            case RoadTrigger.TriggerType.FlyOffsetConstraint when trigger.ToDefaultOffset:
                flight.ResetOffset();
                break;
            case RoadTrigger.TriggerType.FlyOffsetConstraint:
                flight.SetOffset(trigger.FlyOffset);
                break;
            case RoadTrigger.TriggerType.FlyCanEndConstraint:
                // The flag is inverted: FlyCanEnd false means PreventFromEnd(true).
                flight.PreventFromEnd(!trigger.FlyCanEnd);
                break;
            case RoadTrigger.TriggerType.FlySpeedConstraint when trigger.ToDefaultSpeed:
                flight.ResetSpeed();
                break;
            case RoadTrigger.TriggerType.FlySpeedConstraint:
                flight.SetSpeed(trigger.Speed, trigger.VerticalSpeed, trigger.HorizontalSpeed);
                break;
        }
    }
}
