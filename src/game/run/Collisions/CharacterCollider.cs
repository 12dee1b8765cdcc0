using System.Numerics;
using Stage;
using Talvo.MoodSetting;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>The runner's body collider, plus a trigger below the feet that detects obstacles jumped over.</summary>
public class CharacterCollider
{
    private ColliderTrigger _current = null!;
    private Transform _runner = null!;

    public Action<LaneObjectBase, Collider>? CollidedToLaneObject { get; set; }
    public Action<LaneObjectBase, Collider>? LeftLaneObject { get; set; }
    public Action<CameraEventTrigger>? CollidedToCameraEventTrigger { get; set; }
    public Action<LaneObjectBase, Collider>? JumpedOverLaneObject { get; set; }
    public Action<RoadTrigger>? CollidedToRoadTrigger { get; set; }

    /// <param name="parent">The transform that moves with the runner.</param>
    /// <param name="actor">Receives the body's trigger.</param>
    public void Init(Transform parent, Actor actor)
    {
        _runner = parent;

        // Swept collision prevents tunnelling through obstacles on slow frames.
        parent.SceneObject.Add<RigidBody>().IsSwept = true;

        var body = new SceneObject("MainCollider", parent) { Layer = Layers.Number("Character") };
        var capsule = body.Add<CapsuleCollider>();
        capsule.Center = new(0, 0.8f, 0);
        capsule.Radius = 0.5f;
        capsule.Height = 1.6f;
        body.Add<MoodSetterActor>();
        actor.colliderTrigger = body.Add<ColliderTrigger>();
        Use(actor.colliderTrigger);

        var belowFeet = new SceneObject("JumpCollider", parent);
        belowFeet.Transform.LocalPosition = new(0, -0.75f, 0);
        var box = belowFeet.Add<BoxCollider>();
        box.Size = new(0.3f, 1.5f, 0.3f);
        belowFeet.Add<ColliderTrigger>().TriggerExit.AddListener(OnLeftBelowFeet);
    }

    /// <summary>Switches collision reporting to this actor's collider.</summary>
    public void ActivateCollider(Actor actor)
    {
        if (actor.colliderTrigger is not { } trigger || trigger == _current)
            return;
        _current.SceneObject.IsActive = false;
        trigger.SceneObject.IsActive = true;
        Use(trigger);
    }

    private void Use(ColliderTrigger trigger)
    {
        _current = trigger;
        trigger.TriggerEnter.RemoveAllListeners();
        trigger.TriggerExit.RemoveAllListeners();
        trigger.TriggerEnter.AddListener(OnEntered);
        trigger.TriggerExit.AddListener(OnLeft);
    }

    private void OnEntered(Collider other)
    {
        if (other.SceneObject.Get<LaneObjectCollider>() is { } laneObject)
        {
            CollidedToLaneObject?.Invoke(laneObject.Reference, other);
            return;
        }
        if (other.SceneObject.Get<RoadTrigger>() is { } roadTrigger)
            CollidedToRoadTrigger?.Invoke(roadTrigger);
        if (other.SceneObject.Get<CameraEventTrigger>() is { } cameraTrigger)
            CollidedToCameraEventTrigger?.Invoke(cameraTrigger);
    }

    private void OnLeft(Collider other)
    {
        if (other.SceneObject.Get<LaneObjectCollider>() is { } laneObject)
            LeftLaneObject?.Invoke(laneObject.Reference, other);
    }

    private void OnLeftBelowFeet(Collider other)
    {
        if (other.SceneObject.Get<LaneObjectCollider>() is { } laneObject && IsBehind(other))
            JumpedOverLaneObject?.Invoke(laneObject.Reference, other);
    }

    /// <summary>False for an obstacle on which the runner has landed, and for one that a revive has put ahead of the runner again.</summary>
    private bool IsBehind(Collider other)
    {
        var position = _runner.Position;
        return Vector3.Dot(other.ClosestPoint(position) - position, _runner.Forward) < 0;
    }
}
