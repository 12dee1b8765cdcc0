namespace Korvat.GUIEngine.Components;

/// <summary>Widens its object with the window. The authored width is that for the narrowest window.</summary>
public sealed class GUIWidening : GUILayoutComponent
{
    private const float MaxScale = 1.2f;

    private float _width;

    /// <summary>The width in the current window, relative to the authored one.</summary>
    internal static float ScaleIn(GUIManager manager) => Math.Clamp(manager.GetRelativeRatio(), 1, MaxScale);

    public override void OnGUILayoutChanged() => RectTransform.SizeDelta = RectTransform.SizeDelta with { X = _width * ScaleIn(Manager) };

    /// <summary>Returns where a world point of the narrowest window's layout lies in the current window.</summary>
    public Vector2 ToCurrentLayout(Vector2 point)
    {
        var center = Transform.Position.X;
        return point with { X = center + (point.X - center) * ScaleIn(Manager) };
    }

    protected override void OnAwake() => _width = RectTransform.SizeDelta.X;
}
