namespace Talvo.Tutorials;

/// <param name="Type">The exact class of the view.</param>
public sealed record WaitForScreenModel(Type Type);
