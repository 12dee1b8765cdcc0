using Korvat.Utils;

namespace Talvo.GUI;

/// <summary>The hub, from which the player starts endless runs.</summary>
public class AgencyController(AgencyModel model) : GUIBaseTabScreenController<AgencyModel, GUIAgency>(model)
{
    public override Task Destroy()
    {
        _guiEvents.GameModeStarted.RemoveListener(OnGameModeStarted);
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        base.InitializeEx();
        _gui.Fields.DataRow.OnPlay.SetOnClickTask(_ => _guiService.MainNavigator.InstantEndlessGameStart());
        _guiEvents.GameModeStarted.AddListener(OnGameModeStarted);
    }

    private void OnGameModeStarted() =>
        TaskRunner.Run(_guiService.MainNavigator.GuiTabChanger.CloseActualTabAsync(), continueOnCapturedContext: true);
}
