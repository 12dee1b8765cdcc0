using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIGdprAgeSelect : GUIScreen
{
    public DataModel<GdprAgeSelectFields> Fields = new();

    /// <summary>Sets the check box. Without consent, a disabled button replaces the confirm button.</summary>
    public void SetConsent(bool isGiven)
    {
        var fields = Fields.DataRow;
        fields.Consent.SetVisible(isGiven);
        fields.OnConfirmClicked.SetVisible(isGiven);
        fields.DisabledConfirmButton.SetVisible(!isGiven);
        fields.OnConfirmCheckboxClicked.SetOnClick(_ => SetConsent(!isGiven));
    }
}

public class GdprAgeSelectFields : DataRow
{
    public EventField OnConfirmClicked = null!;
    public EventField OnTermsOfUseClick = null!;
    public EventField OnPrivacyPolicyClick = null!;
    public EventField OnConfirmCheckboxClicked = null!;
    public EventField OnClose = null!;
    public DataField Age = null!;
    public EventField DisabledConfirmButton = null!;
    public EventField Registration = null!;
    public EventField AgeChanger = null!;

    /// <summary>The tick in the check box.</summary>
    public DataField Consent = null!;

    /// <summary>The string id of the check box's label. It mentions the terms only if the player can read them.</summary>
    public DataField ConsentText = null!;
}
