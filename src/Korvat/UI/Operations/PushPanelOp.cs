namespace Korvat.UI;

/// <summary>Instantiates a template and puts it on top of a layer, inside a dialog if it is blocking.</summary>
public sealed class PushPanelOp<T> : PanelOp
    where T : UILayerObject
{
    public string Layer { get; init; } = UIService.PanelLayer;
    public required string PanelName { get; init; }

    /// <summary>If false, the panel hides the objects below it.</summary>
    public bool AllowMultiple { get; init; } = true;
    public Action<T>? InitAction { get; init; }

    public override void Perform(UIService service)
    {
        if (service.Instantiate<T>(PanelName) is not { } panel)
            return;
        UILayerObject top = panel.IsBlocking ? UIDialog.Create(panel) : panel;
        if (!AllowMultiple)
            top.HidesOthers = panel.HidesOthers = true;
        service.AddLayer(Layer).Push(top, hideOthers: !AllowMultiple);
        InitAction?.Invoke(panel);
    }
}
