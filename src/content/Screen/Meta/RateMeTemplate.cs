/*
 * Builds a dialog with a question and the answers No and Yes. Its three pictures share the space
 * above the text: the view receives all three groups, and only the first starts visible, so the
 * view has to hide one when it shows the next.
 */
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta;

internal sealed class RateMeTemplate : ViewTemplate<GUIRateMePopup>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var panel = Dialog(720);
        View.LikeGameQuestionGroup = Picture(panel, ScreenIllustration.CarrierPigeon).Object;
        View.GiveFeedbackGroup = Picture(panel, ScreenIllustration.Envelope).Hidden().Object;
        View.RateUsGroup = Stars(panel.Group(Top(0, -120, 912, 240))).Hidden().Object;
        panel.Value(LabelText.Localized(fields.Text), Top(0, 180, 888, 300), HorizontalAlign.Center).Sized(60).Wrapped();
        panel.Button(ButtonColor.Red, "Button_No", fields.OnNo, Places.DialogLeftButton);
        panel.Button(ButtonColor.Gold, "Button_Yes", fields.OnYes, Places.DialogRightButton);
    }

    private static Widget Picture(Widget panel, ScreenIllustration picture) => panel.Image(picture, Top(0, -204, 384, 384)).Popping();

    /// <summary>Five stars in an arc, which appear from left to right.</summary>
    private static Widget Stars(Widget arc)
    {
        for (var i = -2; i <= 2; i++)
        {
            // Stars shrink and sink towards the ends: the middle one is 228 wide at height 24,
            // while i = 2 gives 168 at -36, tilted by -20 and delayed by 0.32 s.
            var size = 228 - 30 * Math.Abs(i);
            arc.Image(ScreenIllustration.Star, Center(i * 186, 24 - 15 * i * i, size, size))
                .Tilted(-10 * i)
                .Popping(delay: 0.08f * (i + 2));
        }
        return arc;
    }
}
