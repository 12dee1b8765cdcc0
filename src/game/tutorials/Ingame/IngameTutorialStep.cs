namespace Talvo.Tutorials;

/// <summary>A step of the run in which the player learns to run.</summary>
public class IngameTutorialStep
{
    /// <summary>What a place on its road asks for or explains, or what the player does.</summary>
    public enum Events
    {
        None,
        Start,
        SwipeLeft,
        SwipeRight,
        SwipeUp,
        SwipeDown,
        Tap,
        ActivateGadget,
        DialogSubway,
        DialogSubwayEntry,
        DialogGarage,
        DialogVehicleMode,
        Die,
        End,
        DialogSwipeDown,
        DialogSwipeLeft,
        DialogSwipeRight,
        DialogGadget,
        NewCharacter,
        Yakuza,
        Yakuza2,
        VehicleHit,
        DialogGadget2,
        EndlessStart,
        PipsaRevie,
        Drones,
        Springboard,
        FireHydrant,
        SwipeUpOrDown,
    }
}
