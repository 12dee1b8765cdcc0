using Stage;
using Talvo.Abilities.Ingame;
using Talvo.Effects;
using Talvo.Events;

namespace Talvo.Character;

/// <summary>
/// The visible model of a runner or vehicle; controls drive its animator through this class. Actors that move together, such as a rider and
/// a vehicle, form a chain in which each forwards its moves to the next.
/// </summary>
public partial class Actor : Script
{
    private readonly List<Renderer> _renderers = [];
    private Actor? _slave;
    private AbilityEvents _abilityEvents = null!;

    /// <summary>Reports the model's trigger contacts.</summary>
    public ColliderTrigger? colliderTrigger { get; set; }
    public FxEventManager? EventManager { get; private set; }

    /// <summary>The anchor for revive effects.</summary>
    public Transform ReviveEffectTarget { get; private set; } = null!;

    /// <summary>The actor's voice, destroyed with the actor.</summary>
    public SpeechEventHandler? SpeechEventHandler { get; set; }
    public bool IsFlying { get; set; }
    public bool IsRunning { get; set; }
    public bool IsJumping { get; set; }

    /// <summary>Instantiates the model and adds an actor to it.</summary>
    public static Actor GetActor(SceneObject template)
    {
        var actor = Objects.Instantiate(template).Add<Actor>();
        actor.Init();
        return actor;
    }

    public void Init()
    {
        EventManager = FxEventManager.FindManager([Transform]);
        _animator = SceneObject.GetInChildren<Animator>();
        SceneObject.GetAllInChildren(_renderers);
        colliderTrigger = SceneObject.GetInChildren<ColliderTrigger>();
        ReviveEffectTarget = SceneObject.Get<ActorReviveEffectTarget>()?.ReviveEffectTarget ?? Transform;
        _abilityEvents = EventLocator.Find<AbilityEvents>();
        _abilityEvents.OnGadgetActivate.AddListener(OnGadgetActivate);
        _abilityEvents.OnVehicleActivate.AddListener(OnVehicleActivate);
        _abilityEvents.OnVehicleDeActivate.AddListener(OnVehicleDeActivate);
    }

    /// <summary>Sets the next actor in the chain.</summary>
    public void BindSlave(Actor? slave) => _slave = slave;

    /// <summary>Plays a voice line if the actor has a voice.</summary>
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
