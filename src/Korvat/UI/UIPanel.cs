namespace Korvat.UI;

public interface IUIPanel : IUILayerObject;

/// <summary>A layer object with a dimmed backdrop.</summary>
public class UIPanel : UILayerObject, IUIPanel
{
    public override bool IsBlocking => true;
}
