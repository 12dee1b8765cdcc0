/*
 * Writes the model's texts, with null as empty text, and places the tooltip; the description
 * field's visibility is left alone even for blank text.
 */
namespace Talvo.GUI;

public class TooltipSkillController(TooltipModel model) : GUIBaseScreenController<TooltipModel, GUITooltipSkill>(model)
{
    protected override void InitializeEx()
    {
        var fields = _gui.Fields.DataRow;
        fields.Name.Set(_model.Name ?? "");
        fields.Description.Set(_model.Description ?? "");
        _gui.PlaceBeside(_model.TappedObject);
    }
}
