using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>Beside the renderer of a painted shadow: tells it of the ground below, which may be a bridge, a ramp or a deck.</summary>
public sealed class GroundShadow : Script
{
    /// <summary>What stands on a slope may stand a little in it.</summary>
    private const float Above = 0.5f;
    private const float Reach = 20;
    private static readonly int RoadLayer = Layers.Mask("Road");
    private static readonly ShaderId GroundId = "_Ground";

    /// <summary>Other shadows look once, each time they are shown.</summary>
    public bool Wanders;

    private Renderer _renderer = null!;
    private bool _hasLooked;

    protected override void OnWake() => _renderer = SceneObject.Get<Renderer>()!;

    protected override void OnEnabled() => _hasLooked = false;

    protected override void OnLateFrame()
    {
        if (_hasLooked && !Wanders)
            return;
        _hasLooked = true;
        var isFound = Physics.RayCast(Transform.Position + Vector3.UnitY * Above, -Vector3.UnitY, Reach, RoadLayer, out var hit);
        var ground =
            isFound && hit.Normal.Y > 0 ? new Vector3(-hit.Normal.X / hit.Normal.Y, hit.Point.Y, -hit.Normal.Z / hit.Normal.Y) : default;
        _renderer.Overrides.Set(GroundId, new Vector4(ground, 0));
    }
}
