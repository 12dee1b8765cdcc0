using Talvo.Definitions;

namespace Talvo.GameLogic;

/// <summary>The agent's gadget in a run. Times are in seconds.</summary>
public class Gadget
{
    public bool HasGadget;
    public GadgetType Type;
    public float Duration;
    public float CoolDown;
    public int Amount;
    public uint ID;
}
