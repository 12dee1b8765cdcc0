using System.Numerics;

namespace Stage;

/// <summary>Base class for components that cameras draw.</summary>
public abstract class Renderer : Component
{
    private Material? _ownMaterial;
    private ShaderValues? _overrides;
    private int _lastVisibleFrame = -1;

    public Material? SharedMaterial
    {
        get;
        set
        {
            field = value;
            DropOwnMaterial();
        }
    }

    /// <summary>The renderer is not drawn while its origin is nearer to the camera than this.</summary>
    public float MinDrawDistance { get; set; }

    /// <summary>The renderer is drawn only while its origin is nearer to the camera than this; 0 means no limit.</summary>
    public float MaxDrawDistance { get; set; }

    /// <summary>This renderer's own copy of the material, created on first access.</summary>
    public Material? Material
    {
        get => _ownMaterial ??= EffectiveMaterial is { } shared ? Objects.Instantiate(shared) : null;
        set => SharedMaterial = value;
    }

    /// <summary>Uniform values for this renderer only. They are modified in place, so values set by other code are preserved.</summary>
    public ShaderValues Overrides => _overrides ??= new();

    /// <summary>Whether any camera rendered it in the last frame that was drawn to the screen.</summary>
    public bool IsVisible => RenderWorld.Device == null ? IsActiveAndEnabled : _lastVisibleFrame >= RenderWorld.LastDrawnFrame;

    /// <summary>The world-space axis-aligned bounding box.</summary>
    public virtual Bounds Bounds => new(Transform.Position, Vector3.Zero);

    /// <summary>Used when no material is assigned.</summary>
    internal virtual Material? DefaultMaterial => null;

    /// <summary>The effective material; does not create a copy.</summary>
    internal Material? EffectiveMaterial => _ownMaterial ?? SharedMaterial ?? DefaultMaterial;

    internal ShaderValues? OverridesIfAny => _overrides;

    /// <summary>Index in the list of active renderers.</summary>
    internal int ActiveIndex { get; set; }

    /// <summary>True if a canvas draws it; cameras skip it.</summary>
    internal bool IsOnCanvas { get; set; }

    /// <summary>Returns <see cref="SharedMaterial"/> or this renderer's own copy.</summary>
    public Material? GetMaterial(bool isShared) => isShared ? SharedMaterial : Material;

    internal bool IsInDrawDistance(Vector3 camera)
    {
        if (MinDrawDistance == 0 && MaxDrawDistance == 0)
            return true;
        var distance = Vector3.Distance(camera, Transform.Position);
        return distance >= MinDrawDistance && (MaxDrawDistance == 0 || distance < MaxDrawDistance);
    }

    internal void MarkVisible() => _lastVisibleFrame = Clock.FrameCount;

    internal override void OnActivated() => RenderWorld.Add(this);

    internal override void OnDeactivated() => RenderWorld.Remove(this);

    internal override void OnReleased() => DropOwnMaterial();

    private void DropOwnMaterial()
    {
        Objects.Destroy(_ownMaterial);
        _ownMaterial = null;
    }
}
