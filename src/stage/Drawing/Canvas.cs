using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A layer over the whole window, in front of all cameras. What lies below it is drawn in the order of the tree.</summary>
public sealed class Canvas : Component
{
    private readonly List<Renderer> _renderers = [];

    /// <summary>Higher is further in front.</summary>
    public int Order { get; set; }

    /// <summary>The rectangle is as large as the window, in units of a size that lets this fit in.</summary>
    public Vector2 ReferenceSize { get; set; }

    /// <summary>The topmost sprite or text below it at that place of the window.</summary>
    public SceneObject? FindAt(Vector2 pixel)
    {
        Gather();
        var size = Size;
        var place = Transform.Position + new Vector3((pixel / new Vector2(Screen.Width, Screen.Height) - new Vector2(0.5f)) * size, 0);
        for (var at = _renderers.Count - 1; at >= 0; at--)
        {
            var bounds = _renderers[at].Bounds;
            if (bounds.Contains(place with { Z = bounds.Center.Z }))
                return _renderers[at].SceneObject;
        }
        return null;
    }

    internal override void OnShown() => DrawWorld.Add(this);

    internal override void OnHidden()
    {
        DrawWorld.Remove(this);
        foreach (var renderer in _renderers)
            renderer.IsOnCanvas = false;
    }

    private Vector2 Size =>
        ReferenceSize.X > 0 && ReferenceSize.Y > 0
            ? new Vector2(Screen.Width, Screen.Height) * MathF.Max(ReferenceSize.X / Screen.Width, ReferenceSize.Y / Screen.Height)
            : new(Screen.Width, Screen.Height);

    /// <summary>Fits the rectangle to the window and takes what lies below it away from the cameras.</summary>
    internal void Gather()
    {
        foreach (var renderer in _renderers)
            renderer.IsOnCanvas = false;
        if (Transform is RectTransform rect && rect.Rect is var area && new Vector2(area.Width, area.Height) != Size)
            rect.SetSize(Size);
        SceneObject.GetAllBelow(_renderers);
        _renderers.RemoveAll(static renderer =>
            !renderer.IsShown || renderer.UsedMaterial is not { IsGone: false } material || !material.Shader.Exists()
        );
        foreach (var renderer in _renderers)
            renderer.IsOnCanvas = true;
    }

    internal void Draw(DeviceFeed feed, IRenderDevice device)
    {
        const float reach = 10000;
        var half = Size / 2;
        var view = Matrix4x4.CreateTranslation(-Transform.Position);
        var projection = Matrix4x4.CreateScale(1 / half.X, 1 / half.Y, 1 / reach);
        device.Begin(new(null, CameraClear.Depth, default, view, projection));
        feed.Face(Matrix4x4.Identity);
        feed.Draw(device, CollectionsMarshal.AsSpan(_renderers));
        device.End();
    }
}
