using System.Numerics;

namespace Stage;

/// <summary>Base class for components that cameras draw.</summary>
public abstract class Renderer : Component
{
    private Material? _ownMaterial;
    private ShaderValues? _overrides;
    private int _frameSeen = -1;

    public Material? SharedMaterial
    {
        get;
        set
        {
            field = value;
            DropOwnMaterial();
        }
    }

    /// <summary>This renderer's own copy of the material, created on first access.</summary>
    public Material? Material
    {
        get => _ownMaterial ??= UsedMaterial is { } shared ? Objects.Copy(shared) : null;
        set => SharedMaterial = value;
    }

    /// <summary>Uniform values for this renderer only. They are modified in place, so values set by other code are preserved.</summary>
    public ShaderValues Overrides => _overrides ??= new();

    /// <summary>Whether any camera rendered it in the last frame.</summary>
    public bool IsVisible => DrawWorld.Device == null ? IsActiveAndEnabled : _frameSeen >= Clock.FrameCount - 1;

    /// <summary>The world-space axis-aligned bounding box.</summary>
    public virtual Bounds Bounds => new(Transform.Position, Vector3.Zero);

    /// <summary>Used when no material is assigned.</summary>
    internal virtual Material? DefaultMaterial => null;

    /// <summary>The effective material; does not create a copy.</summary>
    internal Material? UsedMaterial => _ownMaterial ?? SharedMaterial ?? DefaultMaterial;

    internal ShaderValues? UsedOverrides => _overrides;

    /// <summary>Index in the list of active renderers.</summary>
    internal int ShownIndex { get; set; }

    /// <summary>True if a canvas draws it; cameras skip it.</summary>
    internal bool IsOnCanvas { get; set; }

    internal void MarkSeen() => _frameSeen = Clock.FrameCount;

    internal override void OnShown() => DrawWorld.Add(this);

    internal override void OnHidden() => DrawWorld.Remove(this);

    internal override void OnReleased() => DropOwnMaterial();

    private void DropOwnMaterial()
    {
        Objects.Destroy(_ownMaterial);
        _ownMaterial = null;
    }
}
