/*
 * Builds the age popup: a slider with its number shown large in a card, below it either the
 * consent and legal links of a registration or a note about changing the age, and a confirm
 * button. AddTo fetches the balance tables first, because Build reads the slider's limits from
 * them through Age. The alternatives lie in the same place and rely on the view's fields to show
 * only one of them.
 */
using Talvo.Art.Screen;
using Talvo.Balance;
using Talvo.Content.Balance;
using Talvo.Content.Building;
using Talvo.Definitions;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta;

internal sealed class AgeGateTemplate : ViewTemplate<GUIGdprAgeSelect>
{
    private BalanceService _balance = null!;

    /// <summary>The slider's range is packed into the template, because the game has no balance before the login.</summary>
    public override async Task AddTo(ContentBuilder content)
    {
        _balance = (await content.Of<BalanceContent>()).Tables;
        await base.AddTo(content);
    }

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var panel = Dialog(1200, "AgeGate_Title", fields.OnClose);

        var card = panel.Well(Top(0, 114, 912, 504));
        card.Image(ScreenIllustration.Pass, TopLeft(42, 24, 330, 330)).Popping(delay: 0.15f);
        card.Title("AgeGate_Question", TopRight(36, 30, 480, 144)).Wrapped();
        var age = card.Headline(fields.Age, TopRight(36, 168, 480, 200)).Sized(160).Tinted(ScreenColors.Gold);
        var slider = card.Slider<GUIAgeSelectSlider>(
            age,
            Age(General.AgeMinimum),
            Age(General.AgeMaximum),
            Age(General.AgeStart),
            Bottom(0, 24, 864, 100)
        );
        slider.ShownValue = age.Get<TextLabel>();

        var registration = panel.Group(Top(0, 648, 912, 312)).ShownBy(fields.Registration);
        registration.TickBox(
            LabelText.Localized(fields.ConsentText),
            fields.Consent,
            fields.OnConfirmCheckboxClicked,
            Top(0, 24, 912, 168)
        );
        registration.Button(ButtonColor.Blue, "Options_Terms", fields.OnTermsOfUseClick, BottomLeft(0, 12, 444, 100));
        registration.Button(ButtonColor.Blue, "Options_Privacy", fields.OnPrivacyPolicyClick, BottomRight(0, 12, 444, 100));
        panel.Group(Top(0, 648, 912, 312)).ShownBy(fields.AgeChanger).Body("AgeGate_Change", Inset(48, 24)).Sized(54);

        panel.Button(ButtonColor.Disabled, "AgeGate_Confirm", fields.DisabledConfirmButton, Places.DialogButton);
        // Shares its place with the disabled button and starts hidden, so the popup opens with the
        // disabled one until the view shows this.
        panel.Button(ButtonColor.Gold, "AgeGate_Confirm", fields.OnConfirmClicked, Places.DialogButton).Hidden();
    }

    /// <summary>
    /// The cast cuts off a fraction, so 12.9 becomes 12. The value is read while the template is
    /// built, so a later change to the balance reaches the slider only when the content is built
    /// again.
    /// </summary>
    private int Age(General row) => (int)_balance.General[row].Value;
}
