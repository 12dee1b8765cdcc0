using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>Applies the mood's colour grading to the run camera's final image, and draws the outline of protected figures.</summary>
public class ColorGradingPass : Script
{
    /// <summary>The lower left corner and the size of the part of the screen in which outlines are drawn, from 0 to 1.</summary>
    private static readonly ShaderId AreaId = "_Area";

    public Material? Material;

    /// <summary>Also draws outlines. It is expensive, so it is applied only around the figures that have one.</summary>
    public Material? OutlineMaterial;

    private static Vector3 _lowest;
    private static Vector3 _highest;
    private static bool _hasOutline;

    /// <summary>Draws outlines within these bounds in this frame.</summary>
    public static void ShowOutline(Bounds figure)
    {
        var (low, high) = (figure.Center - figure.Extents, figure.Center + figure.Extents);
        (_lowest, _highest) = _hasOutline ? (Vector3.Min(_lowest, low), Vector3.Max(_highest, high)) : (low, high);
        _hasOutline = true;
    }

    protected override void OnEnabled()
    {
        Graphics.PostProcessMaterial = Material;
        _hasOutline = false;
    }

    protected override void OnDisabled() => Graphics.PostProcessMaterial = Graphics.PostProcessOverlay = null;

    protected override void OnBeforeRender()
    {
        Graphics.PostProcessOverlay = _hasOutline ? OutlineMaterial : null;
        if (_hasOutline)
            OutlineMaterial?.Values.Set(AreaId, FindOutlineArea(SceneObject.Get<Camera>()!));
        _hasOutline = false;
    }

    private static Vector4 FindOutlineArea(Camera camera)
    {
        var (low, high) = (Vector2.One, Vector2.Zero);
        for (var corner = 0; corner < 8; corner++)
        {
            var pixel = camera.WorldToScreen(
                new(
                    (corner & 1) == 0 ? _lowest.X : _highest.X,
                    (corner & 2) == 0 ? _lowest.Y : _highest.Y,
                    (corner & 4) == 0 ? _lowest.Z : _highest.Z
                )
            );
            if (pixel.Z < camera.Near)
                return new(0, 0, 1, 1);
            var point = Vector2.Clamp(camera.ScreenToViewport(new(pixel.X, pixel.Y)), Vector2.Zero, Vector2.One);
            (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        }
        return new(low, high.X - low.X, high.Y - low.Y);
    }
}
