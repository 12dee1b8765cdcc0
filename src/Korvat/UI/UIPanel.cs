namespace Korvat.UI;

public interface IUIPanel : IUILayerObject;

/// <summary>A layer object that has a dimmed backdrop by default.</summary>
public class UIPanel : UILayerObject, IUIPanel
{
    public UIPanel() => _isBlocking = true;
}
