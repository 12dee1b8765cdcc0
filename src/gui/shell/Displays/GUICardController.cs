namespace Talvo.GUI;

/// <summary>Base class of the item and agent cards, which show an item tooltip when they are tapped.</summary>
public abstract class GUICardController<U, T>(U model) : GUIDisplayController<U, T>(model)
    where U : DisplayModel
    where T : GUIDisplay
{
    private ToolTipHandler<TooltipItemModel, TooltipItemController>? _toolTipHandler;

    protected abstract DisplayField Row { get; }

    public override void Refresh(U model)
    {
        base.Refresh(model);
        _toolTipHandler?.Close();
        _toolTipHandler = null;
        Row.Model = model;
        Row.OnBackground.SetVisible(model.IsButtonColliderVisible);
        Row.OnBackground.SetOnClick(OnBackground);
    }

    public override void OnBackground(object? sender) => (_toolTipHandler ??= new(_model, CreateTooltip())).OnBackground(sender);

    public override Task Destroy()
    {
        _toolTipHandler?.Close();
        return base.Destroy();
    }

    protected abstract TooltipItemModel CreateTooltip();
}
