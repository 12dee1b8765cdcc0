namespace Korvat.UI;

/// <summary>Instantiates a template without placing it in a layer.</summary>
public sealed class CreateItemOp<T> : PanelOp
    where T : class
{
    public required string ItemName { get; init; }
    public Action<T>? InitAction { get; init; }

    public override void Perform(UIService service)
    {
        if (service.Instantiate<T>(ItemName) is { } item)
            InitAction?.Invoke(item);
    }
}
