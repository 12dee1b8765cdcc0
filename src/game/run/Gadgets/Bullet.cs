/*
 * Moves a reusable projectile in a straight line and reports its end to its owner through
 * callbacks. For each shot the gun calls Init, then Shoot, then OnUpdate once per update. Passing
 * the range and hitting a suitable obstacle both lead to DestroyBullet, which hands the bullet
 * back through Destroyed and deactivates it.
 */
using System.Numerics;
using Stage;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>A freeze-gun projectile. Flies straight until it hits an obstacle or exceeds its range, then deactivates for reuse.</summary>
public class Bullet : Script
{
    /// <summary>Obstacle types that the bullet passes through.</summary>
    public List<LaneObjectObstacle.ObstacleObjectType> ignore = [];

    /// <summary>The bullet's visual.</summary>
    [Authored]
    internal Transform _effectTransform = null!;

    private Vector3 _direction;
    private float _speed;
    private float _range;
    private float _distance;

    public Action<LaneObjectObstacle>? Collided { get; set; }
    public Action<Bullet>? Destroyed { get; set; }
    public GadgetFreezeGun Gun { get; private set; } = null!;

    public void Init(Vector3 direction, float speed, float range, GadgetFreezeGun gun)
    {
        // Unit length makes the speed mean distance per second, however long the given vector is.
        // A zero vector has no direction and would give NaN positions.
        _direction = Vector3.Normalize(direction);
        _speed = speed;
        _range = range;
        // A pooled bullet still holds the distance of its last flight and would expire at once
        // without this reset.
        _distance = 0;
        Gun = gun;
    }

    /// <summary>The collider starts at the runner's position and the visual at the muzzle.</summary>
    public void Shoot(Vector3 characterPosition, Vector3 gadgetShootPosition, Quaternion characterRotation)
    {
        Transform.SetPose(characterPosition, characterRotation);
        _effectTransform.Position = gadgetShootPosition;
        // Activated last, so the bullet appears at its new place and not where its previous flight
        // ended.
        SceneObject.IsActive = true;
    }

    public void OnUpdate(float deltaTime)
    {
        // Distance is summed from the steps, not measured. At speed 80 and steps of 0.125 seconds
        // it grows by 10, so with range 40 the fourth step still passes and the fifth ends the
        // flight.
        _distance += _speed * deltaTime;
        Transform.Position += _direction * (_speed * deltaTime);
        if (_distance > _range)
            DestroyBullet(wasCollided: false);
    }

    public void DestroyBullet(bool wasCollided)
    {
        Destroyed?.Invoke(this);
        if (wasCollided)
            FxEventManager.FindManager([Transform])?.Play(FxEventType.INGAME_LO_FreezeBulletHit, _effectTransform);
        SceneObject.IsActive = false;
    }

    /// <summary>
    /// At speed 80 a frame of 1/60 second covers about 1.3 units, enough to jump over a thin
    /// collider if only the end positions were tested.
    /// </summary>
    protected override void OnAwake() => SceneObject.Add<RigidBody>().IsSwept = true;

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.SceneObject.Get<LaneObjectCollider>()?.Reference is not LaneObjectObstacle obstacle || !obstacle.Exists())
            return;
        // The lookup uses the collider that was hit, so the answer can differ between colliders of
        // one obstacle.
        var collision = obstacle.GetCollision(other);
        if (collision.NotFreezable || ignore.Contains(collision.ObstacleType))
            return;
        // The callback returns nothing, so the bullet ends here even if the obstacle could not be
        // frozen.
        Collided?.Invoke(obstacle);
        DestroyBullet(wasCollided: true);
    }
}
