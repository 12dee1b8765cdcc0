using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public class GUIInfoPopup : GUIScreen
{
    public DataModel<InfoPopupMethods> Methods = new();
    public DataModel<InfoPopupTexts> Texts = new();
    public SceneObject CloseButton = null!;

    public override bool AllowsMultiple => true;

    /// <summary>Requests can be blocked until the player closes the message, so other screens must not cover it.</summary>
    public override bool StaysInFront => true;
}

public class InfoPopupMethods : DataRow
{
    public EventField OnOk = null!;
}

public class InfoPopupTexts : DataRow
{
    public DataField InfoText = null!;
}
