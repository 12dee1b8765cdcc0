/*
 * Builds a short sheet with a hint, the price and the train button. The button's text also serves
 * as the sheet's title, and the price row is bound to Prices, separately from the other fields.
 */
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Agents;

/// <summary>This popup is low and has no blurred background, so that the agent stays visible.</summary>
internal sealed class CharacterUpgradePopupTemplate : ViewTemplate<GUICharacterUpgradePopup>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        View.NeedFullscreenBg = View.NeedTopbar = true;
        var panel = Sheet(636, fields.UpgradeButtonText, fields.OnClose, blursScreen: false);
        panel.Body("CharacterUpgrade_Hint", Top(0, 102, 900, 132)).Sized(50);
        panel.CostRow(Model(view => view.Prices), row => (row.CurrencyIcon, row.CurrencyAmount));
        panel.Button(ButtonColor.Green, fields.UpgradeButtonText, fields.OnTrain, Places.SheetButton).Named("Button");
    }
}
