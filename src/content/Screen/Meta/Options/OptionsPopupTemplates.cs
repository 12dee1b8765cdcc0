/*
 * Builds two popups of the options: a list of languages in a sheet, and a dialog for entering a
 * code. Each binds its widgets to the data of its view, and the taps raise the events found there.
 */
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta;

internal sealed class LanguagePopupTemplate : ViewTemplate<GUILanguagePopup>
{
    protected override void Build()
    {
        var well = Sheet(1800, "Options_Language", Row(view => view.Fields).OnClose).Well(Places.SheetWell(aboveButton: false));
        well.VerticalList(Model(view => view.Languages), Center(0, 0, 912, well.Height - 24)).Entry(912, 150, Language);
    }

    private static void Language(Widget entry, LanguagePopupButton row)
    {
        entry.Row(entry.Area).Tappable(row.OnChange);
        // ActualBg drives both this plate and the tick mark, so the highlight and the tick change
        // together. The box below has no binding and stays visible in unselected rows.
        entry.Plate(Color.Hex("2C6DF2"), entry.Area).ShownBy(row.ActualBg).Hidden();
        var mark = Right(42, 0, 84, 84);
        entry.Sprite(ScreenSprite.TickBox, mark);
        entry.Sprite(ScreenSprite.TickMark, mark).ShownBy(row.ActualBg).Hidden().Popping();
        entry.Title(row.LanguageName, Left(48, 0, 696, 84), HorizontalAlign.Left).Sized(60);
    }
}

internal sealed class RedeemPopupTemplate : ViewTemplate<GUIRedeemPopup>
{
    protected override void Build()
    {
        var methods = Row(view => view.RedeemMethods);
        var panel = Dialog(720, "Redeem_Title", methods.OnClose);
        panel.Image(ScreenIcon.Code, TopLeft(54, 120, 150, 150));
        panel.Body("Redeem_Hint", TopRight(48, 108, 720, 174), HorizontalAlign.Left);
        // The text goes to RedeemData, while the events come from RedeemMethods. The field also
        // needs the button as its SubmitButton, so the button is made here too.
        var code = panel.TextField(Row(view => view.RedeemData).Code, Top(0, 318, 912, 130)).Get<GUIInputField>();
        code.StartsEditing = true;
        code.SubmitButton = panel.Button(ButtonColor.Gold, "Redeem_Button", methods.OnRedeem, Places.DialogButton).Get<GUIButton>();
    }
}
