using Stage;
using Talvo.Abilities.Ingame;
using Talvo.Effects;
using Talvo.Events;

namespace Talvo.Character;

/// <summary>
/// What is seen of a runner or a vehicle. Whoever moves it tells the actor what it does; the actor knows the animator. Actors that move
/// together, as a rider and what he rides, form a chain, and what the first one does all of them do.
/// </summary>
public partial class Actor : Script
{
    private readonly List<Renderer> _renderers = [];
    private Actor? _slave;
    private AbilityEvents _abilityEvents = null!;

    /// <summary>Hears what the model touches.</summary>
    public ColliderTrigger? colliderTrigger { get; set; }
    public FxEventManager? EventManager { get; private set; }

    /// <summary>Where the effects of a revive belong.</summary>
    public Transform ReviveEffectTarget { get; private set; } = null!;

    /// <summary>The actor's voice; it goes with him.</summary>
    public SpeechEventHandler? SpeechEventHandler { get; set; }
    public bool IsFlying { get; set; }
    public bool IsRunning { get; set; }
    public bool IsJumping { get; set; }

    /// <summary>Makes a model and its actor.</summary>
    public static Actor GetActor(SceneObject template)
    {
        var actor = Objects.Copy(template).Add<Actor>();
        actor.Init();
        return actor;
    }

    public void Init()
    {
        EventManager = FxEventManager.FindManager([Transform]);
        _animator = SceneObject.GetBelow<Animator>();
        SceneObject.GetAllBelow(_renderers);
        colliderTrigger = SceneObject.GetBelow<ColliderTrigger>();
        ReviveEffectTarget = SceneObject.Get<ActorReviveEffectTarget>()?.ReviveEffectTarget ?? Transform;
        _abilityEvents = EventLocator.Find<AbilityEvents>();
        _abilityEvents.OnGadgetActivate.AddListener(OnGadgetActivate);
        _abilityEvents.OnVehicleActivate.AddListener(OnVehicleActivate);
        _abilityEvents.OnVehicleDeActivate.AddListener(OnVehicleDeActivate);
    }

    /// <summary>Appends to the chain.</summary>
    public void BindSlave(Actor? slave) => _slave = slave;

    /// <summary>Has him say something, if he has a voice.</summary>
    public void SpeechEvent(ActionType actionType)
    {
        if (SpeechEventHandler.Exists())
            SpeechEventHandler.FireSpeechEvent(actionType);
    }

    protected override void OnEnabled() => _animator?.SetBool(Flying, _isFlyingShown);

    protected override void OnDestroyed()
    {
        _abilityEvents.OnGadgetActivate.RemoveListener(OnGadgetActivate);
        _abilityEvents.OnVehicleActivate.RemoveListener(OnVehicleActivate);
        _abilityEvents.OnVehicleDeActivate.RemoveListener(OnVehicleDeActivate);
        Objects.Destroy(SpeechEventHandler?.SceneObject);
    }

    private void OnGadgetActivate(ITalvoActiveAbility gadget) => SpeechEvent(ActionType.USEABILITY);

    private void OnVehicleActivate(VehicleAbility vehicle) => SpeechEvent(ActionType.CARMODE);

    private void OnVehicleDeActivate(VehicleAbility vehicle) => SpeechEvent(ActionType.CARMODEEND);
}
