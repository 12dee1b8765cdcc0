using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record AgencyWarsModel : IGUIModel;

/// <summary>The tab about the contest between agencies.</summary>
public class AgencyWarsController(AgencyWarsModel model) : GUIBaseTabScreenController<AgencyWarsModel, GUIAgencyWars>(model)
{
    /// <summary>Does nothing: the player leaves this tab only by switching tabs.</summary>
    public override Task OnClose(object? sender) => Task.CompletedTask;

    protected override void InitializeEx()
    {
        _gui.Fields.DataRow.BackButton.SetOnClickTask(_guiService.MainNavigator.OnAgency);
    }
}
