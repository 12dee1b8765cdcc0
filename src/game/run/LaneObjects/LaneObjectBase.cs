using System.Numerics;
using Stage;
using Talvo.Character;
using Talvo.Data;
using Talvo.Effects;
using Talvo.Pools;

namespace Talvo.Track;

/// <summary>
/// Something that stands on the track. It comes from a pool and goes back behind the runner, or as soon as it is marked. Its visible
/// model is the child "root".
/// </summary>
public class LaneObjectBase : IPoolable
{
    private static readonly int LaneObjectLayer = Layers.Number("LaneObject");
    private static readonly int PickupLayer = Layers.Number("Pickupable");
    private static readonly int SpeechLayer = Layers.Number("SpeechEvent");

    /// <summary>On mirrored roads it stays on its side.</summary>
    public bool DoNotMirror;

    /// <summary>On mirrored roads it is turned inside out as well.</summary>
    public bool MirrorScale;

    /// <summary>What the runner says when he comes through its speech colliders.</summary>
    [Authored]
    internal ActionType _speechEventType;

    private readonly List<Collider> _colliders = [];
    protected FxEventManager? _fxManager;

    public virtual LaneObjectType Type => LaneObjectType.Decor;

    /// <summary>Its time is over: it touches nothing more and goes with the next frame.</summary>
    public bool NeedDespawn { get; private set; }
    public SceneObject? Root { get; private set; }
    public IReadOnlyList<Collider> Colliders => _colliders;

    public override void Init()
    {
        _fxManager = SceneObject.GetBelow<FxEventManager>();
        Root = Transform.GetChild("root")?.SceneObject;
        SceneObject.GetAllBelow(_colliders, includeInactive: true);
        foreach (var part in _colliders.Select(collider => collider.SceneObject).Distinct())
            if (part.Layer == LaneObjectLayer || part.Layer == PickupLayer)
                part.Add<LaneObjectCollider>().Reference = this;
            else if (part.Layer == SpeechLayer)
            {
                var trigger = part.Add<RoadTrigger>();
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

    /// <param name="type">What happens to it.</param>
    /// <param name="offset">Where it happens, seen from who does it.</param>
    /// <param name="colliderTransform">Who does it, where the effect stays with him.</param>
    public virtual void PlayFX(FxEventType type, Vector3 offset, Transform? colliderTransform)
    {
        if (!_fxManager.Exists())
            return;
        _fxManager.SetOffset(offset);
        _fxManager.SetTargetTransform(colliderTransform);
        _fxManager.Play(type);
    }

    /// <summary>Comes every frame.</summary>
    public virtual void UpdateCharacterPosition(float deltaTime, Vector3 charPosition) => _fxManager?.UpdateCharacterPosition(charPosition);

    /// <summary>Lane objects stand still with the run's time.</summary>
    public void SetPaused(bool isPaused) { }

    /// <summary>How near the runner comes before something about it happens.</summary>
    public float GetAwakeRange() => _fxManager is null ? 0 : MathF.Abs(MathF.Max(_fxManager.DistanceAwake, _fxManager.DistanceCharacter));
}
