namespace Korvat.UI;

/// <summary>Destroys the topmost object of a layer.</summary>
public sealed class PopPanelOp : PanelOp
{
    public string Layer { get; init; } = UIService.PanelLayer;

    public override void Perform(UIService service)
    {
        if (service.GetLayer(Layer) is { Stack.Last.Value: var top } layer)
            layer.Remove(top);
    }
}
