/*
 * Defines the events of the tutorial run and maps each to its texts and its gesture.
 * TutorialServiceIngame receives an event from a track trigger or from player input, then asks
 * GetTutorialText what to say and GetGesture what to wait for. The two mappings are independent,
 * so an event can have a text, a gesture, both or neither. An event missing from a mapping falls
 * to its default, an empty list or Input.None, and raises no error.
 */
using Korvat.Core;
using Korvat.Localization;
using Stage;

namespace Talvo.Tutorials;

/// <summary>A step of the tutorial run.</summary>
public sealed record IngameTutorialStep(IngameTutorialStep.Events EventType, IngameTutorialStep.Input ArrowDirection)
{
    /// <summary>The gesture that a step asks for.</summary>
    public enum Input
    {
        /// <summary>
        /// Means that the popup does not wait for a gesture and the run is not resumed by it.
        /// </summary>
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
        /// <summary>
        /// The zero value, and so the initial current event of TutorialServiceIngame. It stands for
        /// no event being in progress.
        /// </summary>
        None,
        Start,
        /// <summary>
        /// The swipe events serve twice: as a trigger they pause the run and ask for the gesture,
        /// and as an input they are compared with the current event to accept it.
        /// </summary>
        SwipeLeft,
        SwipeRight,
        SwipeUp,
        SwipeDown,
        /// <summary>
        /// Counts as an input in TutorialServiceIngame.IsInput, but has neither a text nor a
        /// gesture in the mappings below.
        /// </summary>
        Tap,
        /// <summary>
        /// As a trigger it charges the gadget and asks for a double tap. Once accepted as input, it
        /// leads to DialogGadget2 after 2 seconds.
        /// </summary>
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

    /// <summary>Returns the localized texts of an event, each with its speaker from 1 to 3.</summary>
    public static List<(int Speaker, string Text)> GetTutorialText(Events tutorialEvent)
    {
        var localization = ServiceLocator.Get<LocalizationService>();
        // Keeps the order of the ids and looks the texts up at the time of the call. For example,
        // End gives two entries, both with speaker 1, and SwipeLeft gives an empty list.
        return [.. GetTextIds(tutorialEvent).Select(line => (line.Speaker, localization.Localize(line.Id)))];
    }

    /// <summary>Returns the gesture that an event asks for.</summary>
    public static Input GetGesture(Events tutorialEvent) =>
        tutorialEvent switch
        {
            Events.SwipeLeft => Input.Left,
            Events.SwipeRight => Input.Right,
            Events.SwipeUp => Input.Up,
            Events.SwipeDown => Input.Down,
            Events.SwipeUpOrDown => Input.UpOrDown,
            Events.ActivateGadget => Input.DoubleTap,
            _ => Input.None,
        };

    /// <summary>
    /// SwipeLeft, SwipeRight, SwipeDown and ActivateGadget have no entry, as their texts belong to
    /// separate Dialog events, while SwipeUp and SwipeUpOrDown carry their own. Die picks one of
    /// three texts at random, so two calls can differ.
    /// </summary>
    private static (int Speaker, string Id)[] GetTextIds(Events tutorialEvent) =>
        tutorialEvent switch
        {
            Events.Start => [(1, "Tutorial_Start")],
            Events.DialogSubway => [(1, "Tutorial_Subway")],
            Events.DialogSubwayEntry => [(1, "Tutorial_ShortCut")],
            Events.DialogGarage => [(1, "Tutorial_Garage")],
            Events.DialogVehicleMode => [(1, "Tutorial_VehicleMode"), (1, "Tutorial_VehicleMode2")],
            Events.End => [(1, "Tutorial_End1"), (1, "Tutorial_End2")],
            Events.DialogSwipeDown => [(1, "Tutorial_SwipeDown")],
            Events.DialogSwipeLeft => [(1, "Tutorial_SwipeLeft")],
            Events.DialogSwipeRight => [(1, "Tutorial_SwipeRight")],
            Events.DialogGadget => [(1, "Tutorial_Gadget")],
            Events.NewCharacter => [(1, "Tutorial_NewCharacter")],
            Events.Yakuza => [(1, "Tutorial_Yakuza"), (1, "Tutorial_Yakuza2")],
            Events.Yakuza2 => [(1, "Tutorial_Yakuza3")],
            Events.VehicleHit => [(1, "Tutorial_VehicleHit")],
            Events.DialogGadget2 => [(1, "Tutorial_Gadget2")],
            Events.EndlessStart => [(3, "Tutorial_Endless_Start")],
            Events.PipsaRevie => [(3, "Tutorial_Pipsa_Revie")],
            Events.Drones =>
            [
                (2, "Tutorial_Drones1"),
                (2, "Tutorial_Drones2"),
                (3, "Tutorial_Drones3"),
                (3, "Tutorial_Drones4"),
                (3, "Tutorial_Drones5"),
            ],
            Events.Springboard => [(3, "Tutorial_Springboard1"), (3, "Tutorial_Springboard2")],
            Events.FireHydrant => [(3, "Tutorial_FireHydrant1"), (2, "Tutorial_FireHydrant2"), (3, "Tutorial_FireHydrant3")],
            Events.SwipeUp => [(1, "Tutorial_SwipeUp")],
            Events.SwipeUpOrDown => [(1, "Tutorial_SwipeUpOrDown")],
            Events.Die => [(1, CosmeticRandom.Generator.GetItems(["Tutorial_Die1", "Tutorial_Die2", "Tutorial_Die3"], 1)[0])],
            _ => [],
        };
}
