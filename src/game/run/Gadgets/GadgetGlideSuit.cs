namespace Talvo.Character;

/// <summary>Marks an agent that can fly. The flight itself is implemented by the fly control.</summary>
public class GadgetGlideSuit : IGadget;
