using Korvat.GUIEngine;
using Stage;

namespace Talvo.GUI;

/// <param name="Question">Already localized.</param>
public sealed record TestPaymentModel(Sprite Icon, string Question) : IGUIModel;

/// <summary>The test store's payment dialog; the back key declines. The caller closes it.</summary>
public class TestPaymentController(TestPaymentModel model) : GUIBaseScreenController<TestPaymentModel, GUITestPayment>(model)
{
    public override Task OnBack() => Respond(false);

    protected override void InitializeEx()
    {
        var fields = _gui.Fields.DataRow;
        fields.Icon.Set(_model.Icon);
        fields.Question.Set(_model.Question);
        fields.OnYes.SetOnClick(_ => _taskCompletionSource.TrySet(true));
        fields.OnNo.SetOnClickTask(_ => OnBack());
    }
}
