using Stage;
using static Talvo.Player.UserSettings;

namespace Talvo.GUI;

internal static class GadgetPlacement
{
    /// <summary>Anchors a rectangle on the side that the player has chosen for the gadget button.</summary>
    public static void AnchorAt(this RectTransform rect, ControlPosition position)
    {
        var x = position switch
        {
            ControlPosition.RightSide => 0.8f,
            ControlPosition.LeftSide => 0.2f,
            _ => 0.5f,
        };
        rect.AnchorMin = rect.AnchorMax = new(x, 0.5f);
    }
}
