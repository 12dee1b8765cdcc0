/*
 * Finds a gadget among the actor's scene children and lets the ability switch it on and off
 * through callbacks. InitGadget has to come first, because it assigns the gadget that both
 * callbacks use. Each switch also sets the actor's state ID to match.
 */
using Talvo.Abilities.Ingame;
using Talvo.Events;

namespace Talvo.Character;

/// <content>Connects the runner's gadget to the ability that activates it.</content>
public partial class TalvoCharacterControl
{
    private readonly AbilityEvents _abilityEvents = EventLocator.Find<AbilityEvents>();
    private readonly GadgetAbility? _gadgetAbility;
    private IGadget? _gadget;

    public void ActivateGadget()
    {
        _gadget!.Activate();
        CharacterActor.SetStateID(_gadget.Type == IGadget.GadgetType.Fly ? StateID.Jetpack : StateID.Handgun);
    }

    public void DeactivateGadget(bool instant)
    {
        _gadget!.Deactivate(instant);
        CharacterActor.SetStateID(StateID.Normal);
        // The end warning can flash an unprotected runner, so flashing continues only if a
        // protection is still active.
        if (_protection)
            CharacterActor.StartReviveFlashing();
        else
            CharacterActor.StopReviveFlashing();
    }

    private void InitGadget()
    {
        _gadget = CharacterActor.SceneObject.GetInChildren<IGadget>();
        // Without a gadget or an ability, no listener is attached.
        if (_gadget is null || _gadgetAbility is null)
            return;
        _gadget.Init(CharacterActor.Transform, this);
        _gadgetAbility.OnActivate += ActivateGadget;
        _gadgetAbility.OnDeactivate += DeactivateGadget;
        _abilityEvents.OnGadgetUpdate.AddListener(AnnounceGadgetEnd);
    }

    /// <summary>The runner flashes as before the end of a protection, but is outlined only if protected. Also called in flight.</summary>
    private void AnnounceGadgetEnd(TimeBasedAbility gadget)
    {
        // With a duration of 10, the warning starts once the elapsed time exceeds 10 minus
        // EndingSeconds.
        if (gadget.IsActive() && gadget.Duration - gadget.ElapsedDuration < EndingSeconds)
            CharacterActor.StartReviveFlashing(isEnding: true, isProtected: _protection);
    }
}
