using Talvo.Abilities.Ingame;

namespace Talvo.Character;

/// <content>Connects the runner's gadget to the ability that activates it.</content>
public partial class TalvoCharacterControl
{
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
    }

    private void InitGadget()
    {
        _gadget = CharacterActor.SceneObject.GetInChildren<IGadget>();
        if (_gadget is null || _gadgetAbility is null)
            return;
        _gadget.Init(CharacterActor.Transform, this);
        _gadgetAbility.OnActivate += ActivateGadget;
        _gadgetAbility.OnDeactivate += DeactivateGadget;
    }
}
