namespace Talvo.Tutorials;

/// <param name="Type">The class of the view that has the button.</param>
public sealed record ClickButtonModel(Type Type, string ButtonName);
