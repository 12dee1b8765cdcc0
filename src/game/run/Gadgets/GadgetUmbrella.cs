/*
 * Surrounds the runner with a trigger box while a blend shape weight animates the umbrella.
 * Activate turns on the box, the invulnerability and the changed side collision at once. A gradual
 * Deactivate only clears the active flag, and OnFrame ends the protection when the weight reaches
 * Closed; an instant one ends it directly. Init must run first, as it creates the box.
 */
using Stage;
using Talvo.Effects;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>A shield that breaks obstacles and collects pickups on contact, until it is completely closed.</summary>
public class GadgetUmbrella : IGadget
{
    private const float Open = 0;
    private const float Closed = 100;

    /// <summary>Change of the blend shape weight per second.</summary>
    private const float OpeningSpeed = 200;

    /// <summary>Blend shape 0 closes the umbrella.</summary>
    public SkinnedMeshRenderer? renderer;

    private BoxCollider _shield = null!;
    private float _blendShapeWeight = Closed;

    public override void Init(Transform characterTransform, CharacterControl characterControl)
    {
        base.Init(characterTransform, characterControl);
        SceneObject.Layer = Layers.Number("Character");
        _shield = SceneObject.Add<BoxCollider>();
        _shield.Center = new(0, 0.8f, 0.14f);
        _shield.Size = new(1, 1.6f, 1);
        _shield.Enabled = false;
        SceneObject.Add<RigidBody>();
    }

    public override void Activate()
    {
        base.Activate();
        _shield.Enabled = true;
        _control.Invulnerable = true;
        _control.StopProtection();
        _control.SideCollision = SideCollisionType.UndestroyableRamps;
    }

    public override void Deactivate(bool instant)
    {
        base.Deactivate(instant);
        if (instant)
            EndProtection();
        // Raised at once in both cases, so after a gradual deactivation the shield can still be
        // working when listeners run.
        Ended?.Invoke();
    }

    protected override void OnFrame()
    {
        // A full opening or closing takes 100 / 200 = 0.5 seconds. Reactivating halfway reverses
        // from the current weight, and the protection is not interrupted.
        _blendShapeWeight = Geometry.MoveTowards(_blendShapeWeight, _isActive ? Open : Closed, OpeningSpeed * Clock.Delta);
        if (renderer.Exists())
            renderer.SetBlendShape(0, _blendShapeWeight);
        // The exact comparison relies on MoveTowards stopping on its target. Checking the shield
        // makes the protection end once, not in every frame spent closed.
        if (_shield.Enabled && !_isActive && _blendShapeWeight == Closed)
            EndProtection();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        switch (other.SceneObject.Get<LaneObjectCollider>()?.Reference)
        {
            case LaneObjectObstacle { IsBreakable: true } obstacle:
                Play(FxEventType.INGAME_CH_ObstacleHit);
                obstacle.End(LaneObjectObstacle.Ending.Broken);
                break;
            case LaneObjectPickup pickup:
                // The control's own handler processes the pickup, as the umbrella only detects the
                // contact. Without a handler nothing happens.
                _control.OnPickup?.Invoke(pickup, other);
                break;
        }
    }

    /// <summary>
    /// Undoes the three settings made by Activate. They belong together: a setting added there
    /// needs its reset here.
    /// </summary>
    private void EndProtection()
    {
        _shield.Enabled = false;
        _control.Invulnerable = false;
        _control.ResetSideCollision();
    }
}
