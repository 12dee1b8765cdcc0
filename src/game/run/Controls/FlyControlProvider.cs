namespace Talvo.Character;

/// <summary>Makes the control of a flying runner.</summary>
public interface FlyControlProvider;
