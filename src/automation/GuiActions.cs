using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.Automation;

/// <summary>Finds views and controls by name, for tests and scripts that use the GUI as a player would.</summary>
internal static class GuiActions
{
    /// <param name="viewClass">The name of the view's class.</param>
    public static bool IsOpen(string viewClass) =>
        ServiceLocator.Find<GUIManager>()?.OpenAllGUIs.Any(view => view.Exists() && view.IsActive() && view.GetType().Name == viewClass)
        == true;

    /// <summary>Returns the pixel at the centre of a control.</summary>
    public static Vector2 CenterOf(BoxCollider2D control) => PixelOf(control.Center);

    public static Vector2 PixelOf(Vector3 worldPoint) => ServiceLocator.Get<GUIManager>().GUICamera.WorldToScreen(worldPoint).AsVector2();

    /// <summary>
    /// Returns the pixel at the centre of the first control with that name that accepts taps. Ends the control's entrance animation, which
    /// blocks taps.
    /// </summary>
    /// <param name="name">"Parent/Control" looks only below the first active object named "Parent".</param>
    /// <exception cref="InvalidOperationException">There is no such control, or it is covered or off screen.</exception>
    public static Vector2 PositionOf(string name, SceneObject? within = null)
    {
        var gui = ServiceLocator.Get<GUIManager>();
        if (name.Split('/', 2) is [var parent, var rest])
            return PositionOf(
                rest,
                (within ?? gui.SceneObject).FindInChildren(parent) ?? throw new InvalidOperationException($"'{parent}' is not shown.")
            );

        var controls = new List<BoxCollider2D>();
        (within ?? gui.SceneObject).GetAllInChildren(controls);
        var problem = "is not shown";
        foreach (var control in controls.Where(control => control.Name == name))
        {
            for (var node = control.Transform; node != null; node = node.Parent)
                node.SceneObject.Get<GUIEntrance>()?.Finish();
            var pixel = CenterOf(control);
            var isOnScreen = pixel is { X: >= 0, Y: >= 0 } && pixel.X < Screen.Width && pixel.Y < Screen.Height;
            var hit = gui.GetInputMgr().FindTopHit(pixel);
            if (isOnScreen && hit == control.SceneObject)
                return pixel;
            problem = isOnScreen ? $"is covered by {hit?.Name ?? "a mask"}" : "is off screen";
        }
        throw new InvalidOperationException($"The control '{name}' {problem}.");
    }
}
