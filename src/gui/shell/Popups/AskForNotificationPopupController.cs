using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record AskForNotificationPopupModel : IGUIModel;

/// <summary>Explains what notifications are for. Its button closes it.</summary>
public class AskForNotificationPopupController(AskForNotificationPopupModel model)
    : GUIBaseScreenController<AskForNotificationPopupModel, GUIAskForNotificationPopup>(model)
{
    protected override void InitializeEx()
    {
        _gui.Fields.DataRow.OnContinue.SetOnClickTask(OnClose);
    }
}
