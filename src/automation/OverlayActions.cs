using System.Numerics;
using Korvat.UI;
using Stage;

namespace Talvo.Automation;

/// <summary>Finds the controls of the developer overlay by name.</summary>
internal static class OverlayActions
{
    /// <summary>Returns the pixel at the centre of the first control with that name that a click would reach.</summary>
    /// <exception cref="InvalidOperationException">There is no such control, or it is covered.</exception>
    public static Vector2 PositionOf(string name)
    {
        List<UIControl> controls = [];
        Objects.FindAll(controls);
        foreach (var control in controls.Where(control => control.Name == name))
        {
            var center = control.Transform.ToWorldPoint(new(control.RectTransform.Rect.Center, 0));
            var pixel = control.SceneObject.GetInParent<Canvas>()!.WorldToScreen(center);
            if (UIRaycaster.FindTopmost(pixel)?.SceneObject.GetInParent<UIControl>() == control)
                return pixel;
        }
        throw new InvalidOperationException($"The overlay control '{name}' is not shown, or is covered.");
    }
}
