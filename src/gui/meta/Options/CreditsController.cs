using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record CreditsModel : IGUIModel;

/// <summary>The credits. Their texts are part of the view's template.</summary>
public class CreditsController(CreditsModel model) : GUIBaseScreenController<CreditsModel, GUICredits>(model)
{
    protected override void InitializeEx()
    {
        _gui.Fields.DataRow.OnCloseClick.SetOnClickTask(OnClose);
    }
}
