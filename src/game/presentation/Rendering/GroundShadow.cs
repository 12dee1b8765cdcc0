using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>Passes the ground plane below a blob shadow to its renderer; the ground may be a bridge, a ramp or a deck.</summary>
public sealed class GroundShadow : Script
{
    /// <summary>The ray starts above the object, which may be sunk slightly into a slope.</summary>
    private const float RayStartHeight = 0.5f;
    private const float RayLength = 20;
    private static readonly int RoadLayer = Layers.Mask("Road");
    private static readonly ShaderId GroundId = "_Ground";

    /// <summary>Whether the ground is sampled every frame rather than once per activation.</summary>
    public bool IsMoving;

    private Renderer _renderer = null!;
    private bool _hasSampled;

    protected override void OnAwake() => _renderer = SceneObject.Get<Renderer>()!;

    protected override void OnEnabled() => _hasSampled = false;

    protected override void OnLateFrame()
    {
        if (_hasSampled && !IsMoving)
            return;
        _hasSampled = true;
        var isFound = Physics.Raycast(
            Transform.Position + Vector3.UnitY * RayStartHeight,
            -Vector3.UnitY,
            RayLength,
            RoadLayer,
            out var hit
        );
        var ground =
            isFound && hit.Normal.Y > 0 ? new Vector3(-hit.Normal.X / hit.Normal.Y, hit.Point.Y, -hit.Normal.Z / hit.Normal.Y) : default;
        _renderer.Overrides.Set(GroundId, new Vector4(ground, 0));
    }
}
