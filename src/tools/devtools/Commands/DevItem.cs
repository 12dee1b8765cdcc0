namespace Talvo.DevTools;

/// <summary>Base class for developer commands and properties.</summary>
public abstract class DevItem(string name, int order)
{
    public string Name { get; set; } = name;

    /// <summary>The position in its menu group; smaller orders come first.</summary>
    public int Order { get; set; } = order;
    public string? HelpText { get; set; }

    internal string ConsoleName => Name.Replace(' ', '_').ToLowerInvariant();
}
