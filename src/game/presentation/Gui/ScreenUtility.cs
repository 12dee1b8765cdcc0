using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Stage;

namespace Korvat.Util;

public static class ScreenUtility
{
    /// <summary>Scales a sprite until its longer side fills the window less the padding, or its other side fills the window.</summary>
    /// <param name="padding">The percentage of the window that the longer side leaves free.</param>
    public static void FitSpriteIntoScreen(SpriteRenderer spriteRenderer, float padding)
    {
        var window = ServiceLocator.Get<GUIManager>().GetRootTransform(safeArea: false).Rect.Size;
        var size = spriteRenderer.Sprite!.Size;
        var axis = size.X > size.Y || (size.X == size.Y && window.X <= window.Y) ? 0 : 1;
        var scale = MathF.Min(window[axis] * (1 - padding / 100) / size[axis], window[1 - axis] / size[1 - axis]);
        spriteRenderer.Transform.LocalScale = Vector3.One;
        spriteRenderer.Size = size * scale;
    }
}
