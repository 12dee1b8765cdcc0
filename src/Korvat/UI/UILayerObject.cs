namespace Korvat.UI;

public interface IUILayerObject;

/// <summary>An object on a layer of the <see cref="UIService"/>.</summary>
public class UILayerObject : UIElement, IUILayerObject
{
    [Authored]
    internal bool _isBlocking;

    /// <summary>Whether it gets a dimmed backdrop.</summary>
    public bool IsBlocking => _isBlocking;

    /// <summary>Whether the objects below it on the stack stay inactive.</summary>
    public bool HidesOthers { get; set; }

    public void Close() => ServiceLocator.Find<UIService>()?.Close(this);
}
