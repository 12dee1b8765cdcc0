using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>Base class of the tooltip views. Taps pass through them.</summary>
public abstract class GUITooltipBase : GUIScreen
{
    protected GUITooltipBase() => (NeedInputEater, IsTooltip) = (false, true);

    public void PlaceBeside(SceneObject tappedObject) =>
        Transform.Position = Manager.GetTooltipFittedWorldPosition((RectTransform)tappedObject.Transform, (RectTransform)Transform);
}
