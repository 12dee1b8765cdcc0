/*
 * Exposes the text and the two answers that YesNoPopupController connects, and two button groups
 * of which it shows exactly one, depending on the model's IsWarning.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIYesNoPopup : GUIScreen
{
    public DataModel<YesNoPopupMethods> Methods = new();
    public DataModel<YesNoPopupTexts> Texts = new();
}

public class YesNoPopupMethods : DataRow
{
    public EventField OnYes = null!;
    public EventField OnNo = null!;
}

public class YesNoPopupTexts : DataRow
{
    public DataField InfoText = null!;
    public DataField QuestionButtons = null!;
    public DataField WarningButtons = null!;
}
