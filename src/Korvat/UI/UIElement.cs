using Korvat.GUIEngine.Components;

namespace Korvat.UI;

/// <summary>Base class for components on a canvas. The object must have a layout rectangle.</summary>
public abstract class UIElement : Script
{
    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>The rectangle in world space: min x, min y, max x, max y.</summary>
    internal Vector4 WorldRect
    {
        get
        {
            var rect = RectTransform.Rect;
            var center = Transform.ToWorldPoint(new(rect.Center, 0)).AsVector2();
            return ClipRect.Around(center, rect.Size * Transform.WorldScale.AsVector2());
        }
    }
}
