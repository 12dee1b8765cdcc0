namespace Korvat.UI;

public interface IUIHUD : IUILayerObject;

/// <summary>A layer object without a backdrop.</summary>
public class UIHUD : UILayerObject, IUIHUD;
