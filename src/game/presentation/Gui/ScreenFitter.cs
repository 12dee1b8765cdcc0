using System.Numerics;
using Korvat.GUIEngine.Components;
using Korvat.Utils;

namespace Talvo.Rendering;

/// <summary>Base class of the components that stretch something across the window. The first option that is set applies.</summary>
public abstract class ScreenFitter : GUILayoutComponent
{
    public bool fullscreen;
    public bool fitHorizontal;
    public bool fitVertical;

    /// <summary>Scales the other axis by the same factor.</summary>
    public bool keepAspect;

    /// <summary>The size in GUI units.</summary>
    protected abstract Vector2 Size { get; set; }

    /// <summary>The factor by which the window's size is exceeded.</summary>
    protected virtual float Oversize => 1;

    public override void OnGUILayoutChanged()
    {
        var root = Manager.GetRootTransform(safeArea: false);
        if (fullscreen || fitHorizontal)
            Fit(axis: 0, root);
        if (fullscreen || (fitVertical && !fitHorizontal))
            Fit(axis: 1, root);
    }

    private void Fit(int axis, Stage.RectTransform root)
    {
        var length = root.Rect.Size[axis] * Oversize;
        var size = Size;
        if (keepAspect && !fullscreen && !MathUtils.Approximately(size[axis], 0, MathUtils.Epsilon))
            size *= length / size[axis];
        Size = size.WithElement(axis, length);
        Transform.Position = Transform.Position.WithElement(axis, root.Position[axis]);
    }
}
