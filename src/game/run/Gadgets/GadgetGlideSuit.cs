namespace Talvo.Character;

/// <summary>Lets the agent fly. How he does is up to his fly control.</summary>
public class GadgetGlideSuit : IGadget;
