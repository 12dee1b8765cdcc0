using System.Numerics;
using Stage;
using Talvo.Effects;
using Talvo.Events;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Attracts the coins within its radius; they accelerate and shrink as they approach.</summary>
public partial class Vacuum : Script
{
    private const float _attractionSpeed = 20;
    private const float _minScale = 0.4f;

    /// <summary>Fraction of the flight after which a coin starts to shrink.</summary>
    private const float _scaleStartPercent = 0.7f;

    private readonly List<LoAndOffset> _objects = new(20);
    private CharacterEvents _chEvents = null!;
    private SphereCollider _vacuumCollider = null!;
    private Transform _effectParent = null!;
    private bool _isActive;

    /// <summary>True while no new coins are caught; the vacuum stops once the caught ones have arrived.</summary>
    private bool _markForDeactivate;

    /// <param name="colliderRadius">Attraction radius.</param>
    /// <param name="effectParent">Parent of the coins' pickup effects.</param>
    public void Init(float colliderRadius, Transform effectParent)
    {
        _effectParent = effectParent;
        _chEvents = EventLocator.Find<CharacterEvents>();
        SceneObject.Layer = Layers.Number("Vacuum");
        SceneObject.Add<RigidBody>();
        _vacuumCollider = SceneObject.Add<SphereCollider>();
        _vacuumCollider.Radius = colliderRadius;
        _vacuumCollider.Enabled = false;
    }

    public void Activate()
    {
        _vacuumCollider.Enabled = _isActive = true;
        _markForDeactivate = false;
    }

    /// <param name="instant">True to release the caught coins.</param>
    public void DeActivate(bool instant)
    {
        _vacuumCollider.Enabled = false;
        _markForDeactivate = true;
        if (!instant)
            return;
        foreach (var caught in _objects)
            caught.Lo.SetCollidersEnabled(true);
        _objects.Clear();
        _isActive = false;
    }

    public void OnUpdate(float deltatime)
    {
        // A new track despawns all coins, and their pool can spawn them again before they arrive.
        _objects.RemoveAll(static caught => !caught.Lo.SceneObject.IsActive || !caught.Lo.IsCaught);
        _isActive &= !_markForDeactivate || _objects.Count > 0;
        if (!_isActive)
            return;
        for (var i = _objects.Count - 1; i >= 0; i--)
        {
            var caught = _objects[i];
            caught.CurrentDuration += caught.Progress * deltatime * 2 + deltatime;
            _objects[i] = caught;
            if (caught.CurrentDuration > caught.Duration)
            {
                _objects.RemoveAt(i);
                Collect(caught);
            }
            else
                Attract(caught);
        }
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (
            other.SceneObject.Get<LaneObjectCollider>()?.Reference is not LaneObjectPickup { IsVacuumable: true } pickup
            || pickup.SceneObject.GetInChildren<MeshRenderer>() is not { } mesh
        )
            return;
        pickup.SetCollidersEnabled(false);
        var start = pickup.Transform.Position;
        _objects.Add(new(pickup, start, Vector3.Distance(start, Transform.Position) / _attractionSpeed, mesh.Transform));
    }

    /// <summary>Moves the pickup so that its mesh, rather than its origin, arrives at the vacuum.</summary>
    private void Attract(in LoAndOffset caught)
    {
        var pickup = caught.Lo.Transform;
        var shrinking = MathF.Max(caught.Progress - _scaleStartPercent, 0) / (1 - _scaleStartPercent);
        if (caught.Lo.Root is { } root)
            root.Transform.LocalScale = new(Geometry.Lerp(1, _minScale, shrinking));
        var target = Transform.Position - (caught.MeshRenderTrans.Position - pickup.Position);
        pickup.Position = Geometry.Lerp(caught.StartPosition, target, caught.Progress);
    }

    private void Collect(in LoAndOffset caught)
    {
        _chEvents.CoinPickup.Raise();
        var place = Transform.Position - Vector3.UnitY * caught.YOffset;
        caught.Lo.PlayFX(FxEventType.INGAME_LO_CharacterHit, place - _effectParent.Position, _effectParent);
        caught.Lo.MarkForDespawn();
    }
}
