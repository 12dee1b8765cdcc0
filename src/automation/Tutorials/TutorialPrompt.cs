namespace Talvo.Automation;

/// <summary>Something that the game shows to a new player.</summary>
/// <param name="Name">Tells the steps of the tutorials apart, and names their screenshots.</param>
/// <param name="Respond">Makes the input that is asked for; null if the player only watches.</param>
internal sealed record TutorialPrompt(string Name, Action<VirtualInput>? Respond = null);
