using Korvat.GUIEngine.Components;

namespace Korvat.UI;

/// <summary>Base class for what a canvas draws. It updates its renderer after the controls have moved their parts.</summary>
[FrameOrder(1000)]
public abstract class UIGraphic : UIElement
{
    public Color Color { get; set; } = new(1, 1, 1);

    /// <summary>Multiplies the colour. A control sets it while it is hovered or pressed.</summary>
    internal float Brightness { get; set; } = 1;

    private Vector4 Clip => UIMask.ClipOf(Transform);

    internal bool IsHit(Vector2 point) => IsActiveAndEnabled && ClipRect.Contains(ClipRect.Intersect(WorldRect, Clip), point);

    /// <summary>Applies the current settings to the renderer and returns it.</summary>
    protected abstract Renderer UpdateRenderer(Color color);

    protected sealed override void OnLateFrame() =>
        ClipRect.Apply(UpdateRenderer(new(Color.R * Brightness, Color.G * Brightness, Color.B * Brightness, Color.A)), Clip);
}
