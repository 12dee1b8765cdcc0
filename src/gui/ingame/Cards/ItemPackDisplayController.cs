/*
 * Fills the pack card with the model's own icon and its amount, written unshortened; an amount of
 * zero or less hides the amount field.
 */
namespace Talvo.GUI;

public class ItemPackDisplayController(ItemDisplayModel model) : ItemCardController<GUIItemPackDisplay>(model)
{
    protected override ItemPackDisplayField Row => _gui.Fields.DataRow;

    public override void Refresh(ItemDisplayModel model)
    {
        base.Refresh(model);
        Row.Icon.Set(_guiService.LoadSpriteAsset(model.BalanceData));
        Row.Amount.SetVisible(model.Amount > 0);
        Row.Amount.Set(FormatAmount(shorten: false));
    }
}
