/*
 * Fills the tooltip from the model and places it beside the tapped object.
 */
namespace Talvo.GUI;

public class TooltipController(TooltipModel model) : GUIBaseScreenController<TooltipModel, GUITooltip>(model)
{
    protected override void InitializeEx()
    {
        var fields = _gui.Fields.DataRow;
        fields.Name.Set(_model.Name ?? "");
        fields.Description.Set(_model.Description ?? "");
        // ToolTipHandler opens a tooltip if either text is non-blank, so a name can arrive without
        // a description.
        fields.Description.SetVisible(!string.IsNullOrWhiteSpace(_model.Description));
        _gui.PlaceBeside(_model.TappedObject);
    }
}
