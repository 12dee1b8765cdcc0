using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>A screen-space overlay in front of all cameras. Its descendants are drawn in hierarchy order.</summary>
public sealed class Canvas : Component
{
    private readonly List<Renderer> _renderers = [];

    /// <summary>Higher orders are drawn in front.</summary>
    public int Order { get; set; }

    /// <summary>The canvas covers the window and is scaled so that this size fits inside it.</summary>
    public Vector2 ReferenceSize { get; set; }

    private Vector2 UnitsPerPixel => Size / new Vector2(Screen.Width, Screen.Height);

    public Vector3 ScreenToWorld(Vector2 pixel) => Transform.Position + new Vector3(pixel * UnitsPerPixel - Size / 2, 0);

    public Vector2 WorldToScreen(Vector3 point) => ((point - Transform.Position).AsVector2() + Size / 2) / UnitsPerPixel;

    internal override void OnActivated() => RenderWorld.Add(this);

    internal override void OnDeactivated()
    {
        RenderWorld.Remove(this);
        foreach (var renderer in _renderers)
            renderer.IsOnCanvas = false;
    }

    private Vector2 Size =>
        ReferenceSize.X > 0 && ReferenceSize.Y > 0
            ? new Vector2(Screen.Width, Screen.Height) * MathF.Max(ReferenceSize.X / Screen.Width, ReferenceSize.Y / Screen.Height)
            : new(Screen.Width, Screen.Height);

    /// <summary>Resizes the canvas to the window and collects its renderers, which cameras then skip.</summary>
    internal void CollectRenderers()
    {
        foreach (var renderer in _renderers)
            renderer.IsOnCanvas = false;
        if (Transform is RectTransform rect && rect.Rect is var area && new Vector2(area.Width, area.Height) != Size)
            rect.SetSize(Size);
        SceneObject.GetAllInChildren(_renderers);
        _renderers.RemoveAll(static renderer =>
            !renderer.IsActivated || renderer.EffectiveMaterial is not { IsDestroyed: false } material || !material.Shader.Exists()
        );
        foreach (var renderer in _renderers)
            renderer.IsOnCanvas = true;
    }

    internal void Draw(RenderBatcher batcher, IRenderDevice device)
    {
        const float depthRange = 10000;
        var half = Size / 2;
        var view = Matrix4x4.CreateTranslation(-Transform.Position);
        var projection = Matrix4x4.CreateScale(1 / half.X, 1 / half.Y, 1 / depthRange);
        device.Begin(new(null, CameraClear.Depth, default, view, projection));
        batcher.SetCamera(Matrix4x4.Identity);
        batcher.Draw(device, CollectionsMarshal.AsSpan(_renderers));
        device.End();
    }
}
