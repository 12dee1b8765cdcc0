namespace Korvat.GUIEngine.Components;

/// <summary>
/// Scales the width of its object with the aspect ratio of the window. The serialized width applies to the narrowest window.
/// </summary>
public sealed class GUIWidening : GUILayoutComponent, IFluidLayout
{
    private const float MaxScale = 1.2f;

    private float _width;

    /// <summary>Ratio of the width in the current window to the serialized width.</summary>
    internal static float ScaleIn(GUIManager manager) => Math.Clamp(manager.GetRelativeRatio(), 1, MaxScale);

    public override void OnGUILayoutChanged() => RectTransform.SizeDelta = RectTransform.SizeDelta with { X = _width * ScaleIn(Manager) };

    public Vector2 ToCurrentLayout(Vector2 point)
    {
        var center = Transform.Position.X;
        return point with { X = center + (point.X - center) * ScaleIn(Manager) };
    }

    protected override void OnAwake() => _width = RectTransform.SizeDelta.X;
}
