namespace Korvat.UI;

/// <summary>Destroys a panel, with its dialog, wherever it is on the layer's stack.</summary>
public sealed class ClosePanelOp : PanelOp
{
    public string Layer { get; init; } = UIService.PanelLayer;
    public required UILayerObject Panel { get; init; }

    public override void Perform(UIService service)
    {
        if ((Panel.IsBlocking ? Panel.Transform.Parent?.SceneObject.Get<UIDialog>() : Panel) is { } stacked)
            service.GetLayer(Layer)?.Remove(stacked);
    }
}
