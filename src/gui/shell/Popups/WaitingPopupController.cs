using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;

namespace Talvo.GUI;

public class WaitingPopupModel : IGUIModel;

/// <summary>
/// Blocks all input, including the back key. The spinner appears only after a delay, so that it does not flicker during short waits.
/// </summary>
public class WaitingPopupController(WaitingPopupModel model) : GUIBaseScreenController<WaitingPopupModel, GUIWaitingPopup>(model)
{
    public const float WAITING_POPUP_DELAY = 0.5f;

    public override Task OnBack() => Task.CompletedTask;

    protected override void InitializeEx()
    {
        TaskRunner.Run(InitAsync());
    }

    private async Task InitAsync()
    {
        var components = _gui.Fields.DataRow.Components;
        components.SetVisible(false);
        await Wait.RealSeconds(WAITING_POPUP_DELAY);
        components.SetVisible(true);
    }
}
