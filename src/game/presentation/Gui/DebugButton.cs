/*
 * Builds a label, a collider and a tap handler on one new object under the GUI root, and forwards
 * each tap to the given action.
 */
using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Stage;

namespace Talvo.Rendering;

/// <summary>A bare text button in the window's top left corner, for prototypes that have no view.</summary>
public sealed class DebugButton : Script, IInputComponent
{
    private const float CameraDistance = 10;

    private Action? _onTap;

    /// <param name="size">In pixels.</param>
    /// <returns>Null in a scene without a GUI.</returns>
    public static DebugButton? Create(string text, Vector2 size, Action onTap)
    {
        if (ServiceLocator.Find<GUIManager>() is not { } gui)
            return null;
        var window = gui.GetRootTransform(safeArea: false);
        // Converts pixels to GUI units: in a window 10 units high on a screen of 1000 pixels, 200
        // pixels become 2 units.
        var units = size * window.Rect.Height / Screen.Height;
        SceneObject created = new(text, window, isLayout: true) { Layer = Layers.Number("GUI") };
        var rect = (RectTransform)created.Transform;
        // The anchor (0, 1) is the top left corner. Moving by half the size keeps the button
        // inside: 2 by 1 units gives (1, -0.5).
        rect.AnchorMin = rect.AnchorMax = Vector2.UnitY;
        (rect.SizeDelta, rect.AnchoredPosition) = (units, new(units.X / 2, -units.Y / 2));
        // Replaces only Z, after the layout has set X and Y.
        rect.Position = rect.Position with { Z = gui.GUICamera.Transform.Position.Z + CameraDistance };

        var label = created.Add<TextLabel>();
        (label.Text, label.AutoSize, label.Vertical) = (text, true, VerticalAlign.Middle);
        created.Add<BoxCollider2D>().Size = units;
        var button = created.Add<DebugButton>();
        button._onTap = onTap;
        return button;
    }

    public bool UseOnTap() => true;

    public void OnTap(Camera camera) => _onTap?.Invoke();

    public void OnPush(Camera camera) { }
}
