/*
 * Passes activation and updates on to a Vacuum component that Init creates, so Init must run
 * before the other methods.
 */
using Stage;

namespace Talvo.Character;

/// <summary>Attracts nearby coins.</summary>
public class GadgetVacuum : IGadget
{
    /// <summary>The point that coins fly to.</summary>
    [Authored]
    internal Transform _suckingTransform = null!;

    /// <summary>Attraction radius.</summary>
    [Authored]
    internal float _vacuumCollider = 20;

    private Vacuum _vacuum = null!;

    public override void Init(Transform characterTransform, CharacterControl characterControl)
    {
        base.Init(characterTransform, characterControl);
        // Parented to the sucking point, so the target of the coins moves with the model.
        _vacuum = new SceneObject("Vacuum", _suckingTransform).Add<Vacuum>();
        _vacuum.Init(_vacuumCollider, characterTransform);
    }

    public override void Activate()
    {
        base.Activate();
        _vacuum.Activate();
    }

    public override void Deactivate(bool instant)
    {
        base.Deactivate(instant);
        // Unless instant, coins already caught keep flying after Ended is raised.
        _vacuum.DeActivate(instant);
        Ended?.Invoke();
    }

    /// <summary>
    /// Forwarded without an active check, because the vacuum must still bring in caught coins after
    /// deactivation.
    /// </summary>
    public override void OnUpdate(float deltaTime) => _vacuum.OnUpdate(deltaTime);
}
