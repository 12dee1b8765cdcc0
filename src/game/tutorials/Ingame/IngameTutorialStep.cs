namespace Talvo.Tutorials;

/// <summary>A step of the tutorial run.</summary>
public class IngameTutorialStep
{
    /// <summary>The gesture that a step asks for.</summary>
    public enum Input
    {
        None,
        Up,
        Right,
        Down,
        Left,
        DoubleTap,
        UpOrDown,
    }

    /// <summary>Tutorial triggers on the track, and player inputs.</summary>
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
