/*
 * Freezes obstacles in two ways that share Freeze: bullets fired on a timer, and a trigger box in
 * front of the runner. Init builds the box and must precede Activate, which enables both ways and
 * makes the runner invulnerable. A bullet is either in flight in _bullets or waiting in
 * _bulletPool, and its Destroyed callback moves it from the first to the second. Deactivating
 * stops new shots, but bullets in flight continue.
 */
using Stage;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Freezes obstacles: distant ones with bullets, and those directly in front of the runner on contact.</summary>
public class GadgetFreezeGun : IGadget
{
    private const float BulletSpeed = 80;
    private const float BulletRange = 40;

    /// <summary>The muzzle.</summary>
    [Authored]
    internal Transform _shootTransform = null!;
    public Bullet FreezRayBullet = null!;

    /// <summary>Shots per second.</summary>
    public float ShootFrequency = 0.5f;

    private readonly List<Bullet> _bullets = [];
    private readonly Stack<Bullet> _bulletPool = [];
    private BoxCollider _instantFreeze = null!;
    private float _shotTimer;

    public override void Init(Transform characterTransform, CharacterControl characterControl)
    {
        base.Init(characterTransform, characterControl);
        SceneObject.Layer = Layers.Number("Character");

        // The box is a child of the character, so it follows the runner without being moved by
        // hand.
        var volume = new SceneObject("InstaDestroyFreezgunCollider", characterTransform);
        _instantFreeze = volume.Add<BoxCollider>();
        _instantFreeze.Center = new(0.05f, 0.8f, 0.38f);
        _instantFreeze.Size = new(0.32f, 1.17f, 0.85f);
        _instantFreeze.Enabled = false;
        volume.Add<RigidBody>();
        volume.Add<ColliderTrigger>().TriggerEnter.AddListener(OnInstantFreeze);
    }

    public override void Activate()
    {
        base.Activate();
        // The first shot comes after a full interval, not on activation.
        _shotTimer = 0;
        // Set before the timed protection is stopped, so the runner is not exposed between the
        // two.
        _control.Invulnerable = true;
        _control.StopProtection();
        _instantFreeze.Enabled = true;
    }

    /// <summary>
    /// Replaces the base method without calling it, so no disabling effect plays, and both values
    /// of instant act alike. Listeners of Ended run while the runner is still invulnerable.
    /// </summary>
    public override void Deactivate(bool instant)
    {
        Ended?.Invoke();
        _isActive = false;
        _control.Invulnerable = false;
        _instantFreeze.Enabled = false;
    }

    public override void OnUpdate(float deltaTime)
    {
        // Runs backwards because an expiring bullet removes itself from the list during its
        // update. It also comes before the active check, so shots already fired finish their
        // flight after deactivation.
        for (var i = _bullets.Count - 1; i >= 0; i--)
            _bullets[i].OnUpdate(deltaTime);
        if (!_isActive)
            return;
        _shotTimer += deltaTime;
        if (_shotTimer <= 1 / ShootFrequency)
            return;
        // Subtracting keeps the overshoot, so the average rate holds. At 0.5 shots per second the
        // interval is 2 seconds, and a timer of 2.03 continues from 0.03.
        _shotTimer -= 1 / ShootFrequency;
        Shoot();
    }

    protected override void OnDestroyed()
    {
        // Bullets are instantiated without a parent, so they are destroyed explicitly, both those
        // in flight and those in the pool.
        foreach (var bullet in _bullets.Concat(_bulletPool))
            Objects.Destroy(bullet.SceneObject);
    }

    private void Shoot()
    {
        var bullet = _bulletPool.TryPop(out var pooled) ? pooled : CreateBullet();
        // Init has to run for pooled bullets too, since it clears the distance flown and sets the
        // current direction.
        bullet.Init(_characterTransform.Forward, BulletSpeed, BulletRange, this);
        bullet.Shoot(_characterTransform.Position, _shootTransform.Position, _characterTransform.Rotation);
        _bullets.Add(bullet);
        Play(FxEventType.INGAME_CH_Shoot);
    }

    private Bullet CreateBullet()
    {
        var bullet = Objects.Instantiate(FreezRayBullet);
        // Callbacks are set once at creation and stay valid through reuse, because a bullet
        // returns only to the pool of the gun that made it.
        bullet.Collided = obstacle => Freeze(obstacle);
        bullet.Destroyed = destroyed =>
        {
            _bullets.Remove(destroyed);
            _bulletPool.Push(destroyed);
        };
        return bullet;
    }

    /// <summary>An obstacle frozen on contact is also passed to the control, which shatters it.</summary>
    private void OnInstantFreeze(Collider other)
    {
        // Freeze acts inside the condition. An obstacle that it refuses, such as one no longer in
        // its normal state, is not passed on.
        if (other.SceneObject.Get<LaneObjectCollider>()?.Reference is LaneObjectObstacle obstacle && Freeze(obstacle))
            _control.HandleLaneObjectCollision(obstacle, obstacle.GetCollision(other));
    }

    /// <summary>Returns false if the obstacle is not freezable or not in its normal state.</summary>
    private static bool Freeze(LaneObjectObstacle obstacle) =>
        obstacle is { IsFreezable: true, ObstacleState: LaneObjectObstacle.State.Normal } && obstacle.End(LaneObjectObstacle.Ending.Frozen);
}
