using Korvat.GUIEngine;

namespace Talvo.GUI;

public class YesNoPopupModel(string text) : IGUIModel
{
    /// <summary>Already localized.</summary>
    public string Text { get; set; } = text;

    /// <summary>Highlights "no", because "yes" leaves or loses something.</summary>
    public bool IsWarning { get; init; }
}

/// <summary>A question; the back key means no. The caller closes it.</summary>
public class YesNoPopupController(YesNoPopupModel model) : GUIBaseScreenController<YesNoPopupModel, GUIYesNoPopup>(model)
{
    public override Task OnBack() => Respond(false);

    public void OnYes(object? sender) => _taskCompletionSource.TrySet(true);

    public void OnNo(object? sender) => _taskCompletionSource.TrySet(false);

    protected override void InitializeEx()
    {
        _gui.Methods.DataRow.OnYes.SetOnClick(OnYes);
        _gui.Methods.DataRow.OnNo.SetOnClick(OnNo);
        var texts = _gui.Texts.DataRow;
        texts.InfoText.Set(_model.Text);
        texts.QuestionButtons.SetVisible(!_model.IsWarning);
        texts.WarningButtons.SetVisible(_model.IsWarning);
    }
}
