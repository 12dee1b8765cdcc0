namespace Talvo.DevTools;

/// <summary>Where a developer command or property is offered.</summary>
public enum CommandVisibility
{
    Console = 0,
    Menu = 1,
    Both = 2,
}
