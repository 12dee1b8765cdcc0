using System.Numerics;
using Stage;
using Talvo.Character;
using Talvo.Data;
using Talvo.Effects;
using Talvo.Pools;

namespace Talvo.Track;

/// <summary>
/// Base of the pooled objects on the track. An object returns to its pool behind the runner or when marked for despawn. Its model is the
/// child "root".
/// </summary>
public class LaneObjectBase : IPoolable
{
    private static readonly int LaneObjectLayer = Layers.Number("LaneObject");
    private static readonly int PickupLayer = Layers.Number("Pickupable");
    private static readonly int SpeechLayer = Layers.Number("SpeechEvent");

    /// <summary>Keeps the object's side on mirrored roads.</summary>
    public bool DoNotMirror;

    /// <summary>Also flips the object's x scale on mirrored roads.</summary>
    public bool MirrorScale;

    /// <summary>The voice line triggered by the object's speech colliders.</summary>
    [Authored]
    internal ActionType _speechEventType;

    private readonly List<Collider> _colliders = [];
    protected FxEventManager? _fxManager;

    public virtual LaneObjectType Type => LaneObjectType.Decor;

    /// <summary>True once marked for despawn: the object no longer collides and is despawned on the next update.</summary>
    public bool NeedDespawn { get; private set; }
    public SceneObject? Root { get; private set; }
    public IReadOnlyList<Collider> Colliders => _colliders;

    public override void Init()
    {
        _fxManager = SceneObject.GetInChildren<FxEventManager>();
        Root = Transform.GetChild("root")?.SceneObject;
        SceneObject.GetAllInChildren(_colliders, includeInactive: true);
        foreach (var colliderObject in _colliders.Select(collider => collider.SceneObject).Distinct())
            if (colliderObject.Layer == LaneObjectLayer || colliderObject.Layer == PickupLayer)
                colliderObject.Add<LaneObjectCollider>().Reference = this;
            else if (colliderObject.Layer == SpeechLayer)
            {
                var trigger = colliderObject.Add<RoadTrigger>();
                trigger.Type = RoadTrigger.TriggerType.SpeechEvent;
                trigger.speechActionType = _speechEventType;
            }
    }

    public override void Activate()
    {
        if (Root is not null)
        {
            Root.Transform.LocalPosition = Vector3.Zero;
            Root.Transform.LocalRotation = Quaternion.Identity;
            Root.Transform.LocalScale = Vector3.One;
        }
        NeedDespawn = false;
        _fxManager?.Reset(forced: true);
        SetCollidersEnabled(true);
    }

    public override void Deactivate()
    {
        SetCollidersEnabled(false);
        Transform.LocalScale = Vector3.One;
    }

    public override void Destroy() { }

    public void MarkForDespawn() => NeedDespawn = true;

    public void SetCollidersEnabled(bool enabled)
    {
        foreach (var collider in _colliders)
            collider.Enabled = enabled;
    }

    /// <param name="type">The effect event.</param>
    /// <param name="offset">The effect's position relative to the colliding object.</param>
    /// <param name="colliderTransform">The colliding object if the effect should follow it, otherwise null.</param>
    public virtual void PlayFX(FxEventType type, Vector3 offset, Transform? colliderTransform)
    {
        if (!_fxManager.Exists())
            return;
        _fxManager.SetOffset(offset);
        _fxManager.SetTargetTransform(colliderTransform);
        _fxManager.Play(type);
    }

    /// <summary>Called every frame.</summary>
    public virtual void UpdateCharacterPosition(float deltaTime, Vector3 charPosition) => _fxManager?.UpdateCharacterPosition(charPosition);

    /// <summary>Does nothing: lane objects pause through the time scale.</summary>
    public void SetPaused(bool isPaused) { }

    /// <summary>The largest distance to the runner at which one of the object's effects starts.</summary>
    public float GetAwakeRange() => _fxManager is null ? 0 : MathF.Abs(MathF.Max(_fxManager.DistanceAwake, _fxManager.DistanceCharacter));
}
