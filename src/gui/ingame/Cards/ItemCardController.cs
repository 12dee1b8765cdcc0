/*
 * Builds what both cards share from the model: the tooltip, and the amount text, such as "x5". An
 * amount of zero or less gives an empty text.
 */
using Korvat.Util;

namespace Talvo.GUI;

/// <summary>Base class of the item card and the item pack card.</summary>
public abstract class ItemCardController<T>(ItemDisplayModel model) : GUICardController<ItemDisplayModel, T>(model)
    where T : GUIDisplay
{
    protected override TooltipItemModel CreateTooltip() =>
        new(
            _gui.SceneObject,
            _model.GetName(),
            _model.GetDescription(),
            _model.GetIcon(),
            _model.GetResourceTypeName(),
            _model.GetCharacterId()
        );

    protected string FormatAmount(bool shorten) => _model.Amount > 0 ? $"x{FormatUtil.FormatNumber(_model.Amount, shorten)}" : "";
}
