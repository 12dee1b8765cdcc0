using Korvat.Util;

namespace Talvo.GUI;

public class BadgeController(BadgeModel model) : GUIDisplayController<BadgeModel, GUIBadge>(model)
{
    public override void Refresh(BadgeModel model)
    {
        base.Refresh(model);
        var fields = _gui.Fields.DataRow;
        fields.Model = model;
        SetActive(model.Amount > 0);
        fields.Amount.Set(FormatUtil.FormatNumber(model.Amount, shorten: true));
    }
}
