using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <param name="Text">Already localized.</param>
public sealed record InfoPopupModel(string Text, bool NeedCloseButton) : IGUIModel;

/// <summary>A message. It responds to its button and to the back key, and the caller closes it.</summary>
public class InfoPopupController(InfoPopupModel model) : GUIBaseScreenController<InfoPopupModel, GUIInfoPopup>(model)
{
    public override Task OnClose(object? sender) => Respond(true);

    protected override void InitializeEx()
    {
        _gui.Methods.DataRow.OnOk.SetOnClickTask(OnClose);
        _gui.Texts.DataRow.InfoText.Set(_model.Text);
        _gui.CloseButton.IsActive = _model.NeedCloseButton;
    }
}
