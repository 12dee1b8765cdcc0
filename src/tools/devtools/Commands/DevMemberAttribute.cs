namespace Talvo.DevTools;

/// <summary>Base class for the attributes that offer a static member in the developer tools of a debug build.</summary>
public abstract class DevMemberAttribute(string name, CommandVisibility visibility) : Attribute
{
    public string Name { get; } = name;

    /// <summary>The menu group; null for the root.</summary>
    public string? Path { get; set; }
    public int Order { get; set; }
    public CommandVisibility Visibility { get; set; } = visibility;
    public string? HelpText { get; set; }
}

[AttributeUsage(AttributeTargets.Method)]
public sealed class DevCommandAttribute(string name) : DevMemberAttribute(name, CommandVisibility.Both);

[AttributeUsage(AttributeTargets.Property)]
public sealed class DevPropertyAttribute(string name) : DevMemberAttribute(name, CommandVisibility.Console);
