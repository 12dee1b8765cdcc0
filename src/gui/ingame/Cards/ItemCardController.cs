using Korvat.Util;

namespace Talvo.GUI;

/// <summary>Base class of the item card and the item pack card.</summary>
public abstract class ItemCardController<T>(ItemDisplayModel model) : GUIDisplayController<ItemDisplayModel, T>(model)
    where T : GUIDisplay
{
    protected abstract DisplayField Row { get; }

    public override void Refresh(ItemDisplayModel model)
    {
        base.Refresh(model);
        Row.Model = model;
        Row.OnBackground.SetVisible(model.IsButtonColliderVisible);
        Row.OnBackground.SetOnClick(OnBackground);
    }

    protected string FormatAmount(bool shorten) => _model.Amount > 0 ? $"x{FormatUtil.FormatNumber(_model.Amount, shorten)}" : "";
}
