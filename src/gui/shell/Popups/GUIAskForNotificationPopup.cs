using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIAskForNotificationPopup : GUIScreen
{
    public DataModel<AskForNotificationFields> Fields = new();
}

public class AskForNotificationFields : DataRow
{
    /// <summary>This field is not bound, because the template contains the text.</summary>
    public DataField Text = null!;
    public EventField OnContinue = null!;
}
