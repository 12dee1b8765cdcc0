using System.Numerics;

namespace Stage;

/// <summary>Something that cameras draw.</summary>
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

    /// <summary>Its own copy, made at the first read.</summary>
    public Material? Material
    {
        get => _ownMaterial ??= UsedMaterial is { } shared ? Objects.Copy(shared) : null;
        set => SharedMaterial = value;
    }

    /// <summary>Values for this renderer alone. They are written in place, so what others have set stays.</summary>
    public ShaderValues Overrides => _overrides ??= new();

    /// <summary>Whether some camera saw it in the last frame.</summary>
    public bool IsVisible => DrawWorld.Device == null ? IsActiveAndEnabled : _frameSeen >= Clock.FrameCount - 1;

    /// <summary>In the world, along its axes.</summary>
    public virtual Bounds Bounds => new(Transform.Position, Vector3.Zero);

    /// <summary>For renderers that nobody gave a material.</summary>
    internal virtual Material? DefaultMaterial => null;

    /// <summary>What it is drawn with; makes no copy.</summary>
    internal Material? UsedMaterial => _ownMaterial ?? SharedMaterial ?? DefaultMaterial;

    internal ShaderValues? UsedOverrides => _overrides;

    /// <summary>Its place in the list of all that is shown.</summary>
    internal int ShownIndex { get; set; }

    /// <summary>Drawn with a canvas and seen by no camera.</summary>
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
