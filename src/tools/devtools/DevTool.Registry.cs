/*
 * Keeps the tables behind the developer tools: commands and properties under their console names,
 * and free values as text. The delegate overloads of AddCommand and AddProperty wrap their
 * arguments in an item and pass it to the overload that takes one, which files it in a menu group,
 * a console table or both. CollectMarkedMembers sends static members that carry a marker attribute
 * down the same path. The lookups read the tables only, so they do not find an entry made for the
 * menu alone.
 */
using System.Reflection;
using Korvat.Logging;

namespace Talvo.DevTools;

/// <content>
/// The commands, properties and free values. A path names a menu group, as in "Run/Camera". In the console, a name is written in lower case
/// with underscores for its spaces.
/// </content>
public sealed partial class DevTool
{
    private static readonly ILog log = LogSystem.GetLogger<DevTool>();
    /// <summary>
    /// CreateGroupIfNeeded starts its walk here, and OpenMenu builds the panel on this same
    /// instance.
    /// </summary>
    private readonly CommandGroup _rootGroup = new("root");
    /// <summary>
    /// Keyed by ConsoleName. Properties have a table of their own, so a command and a property can
    /// share a name without one replacing the other.
    /// </summary>
    private readonly Dictionary<string, BaseCommandItem> _commands = [];
    private readonly Dictionary<string, BasePropertyItem> _properties = [];
    /// <summary>
    /// Values are held as text and converted only on reading. Unlike console names, these keys keep
    /// their case and inner spaces.
    /// </summary>
    private readonly Dictionary<string, string> _values = [];

    public IReadOnlyCollection<string> ConsoleCommandNames => _commands.Keys;
    public IReadOnlyCollection<string> PropertyNames => _properties.Keys;
    public IReadOnlyCollection<string> ValueNames => _values.Keys;

    /// <summary>
    /// This and the delegate overloads below differ only in the delegate's shape. The items they
    /// create convert the arguments of a call and fill in missing ones, which a
    /// ReflectedCommandItem does only in part.
    /// </summary>
    public void AddCommand(Action function, string name, string? path, CommandVisibility visibility, int order, string help) =>
        AddCommand(new CommandItem(function, name, order) { HelpText = help }, path, visibility);

    public void AddCommand<TReturn>(
        Func<TReturn> function,
        string name,
        string? path,
        CommandVisibility visibility,
        int order,
        string help
    ) => AddCommand(new CommandItemReturn<TReturn>(function, name, order) { HelpText = help }, path, visibility);

    public void AddCommand<P0>(Action<P0> function, string name, string? path, CommandVisibility visibility, int order, string help) =>
        AddCommand(new CommandItem<P0>(function, name, order) { HelpText = help }, path, visibility);

    public void AddCommand<P0, TReturn>(
        Func<P0, TReturn> function,
        string name,
        string? path,
        CommandVisibility visibility,
        int order,
        string help
    ) => AddCommand(new CommandItemReturn<P0, TReturn>(function, name, order) { HelpText = help }, path, visibility);

    public void AddCommand<P0, P1>(
        Action<P0, P1> function,
        string name,
        string? path,
        CommandVisibility visibility,
        int order,
        string help
    ) => AddCommand(new CommandItem<P0, P1>(function, name, order) { HelpText = help }, path, visibility);

    public void AddCommand<P0, P1, TReturn>(
        Func<P0, P1, TReturn> function,
        string name,
        string? path,
        CommandVisibility visibility,
        int order,
        string help
    ) => AddCommand(new CommandItemReturn<P0, P1, TReturn>(function, name, order) { HelpText = help }, path, visibility);

    public void AddCommand<P0, P1, P2>(
        Action<P0, P1, P2> function,
        string name,
        string? path,
        CommandVisibility visibility,
        int order,
        string help
    ) => AddCommand(new CommandItem<P0, P1, P2>(function, name, order) { HelpText = help }, path, visibility);

    public void AddCommand<P0, P1, P2, TReturn>(
        Func<P0, P1, P2, TReturn> function,
        string name,
        string? path,
        CommandVisibility visibility,
        int order,
        string help
    ) => AddCommand(new CommandItemReturn<P0, P1, P2, TReturn>(function, name, order) { HelpText = help }, path, visibility);

    /// <summary>
    /// Console visibility yields no group, so the item goes to the table alone; Menu skips the
    /// table; Both does the two. In the table a later item replaces an earlier one with the same
    /// console name, and "Show Logs" and "show logs" both become "show_logs".
    /// </summary>
    public void AddCommand(BaseCommandItem item, string? path, CommandVisibility visibility)
    {
        CreateGroupIfNeeded(path, visibility)?.Add(item);
        if (visibility != CommandVisibility.Menu)
            _commands[item.ConsoleName] = item;
    }

    /// <param name="setter">Null makes the property read-only.</param>
    public void AddProperty<T>(
        Func<T> getter,
        Action<T>? setter,
        string name,
        string? path,
        CommandVisibility visibility,
        int order,
        string help
    ) => AddProperty(new PropertyItem<T>(setter, getter, name, order) { HelpText = help }, path, visibility);

    /// <summary>
    /// Follows the same rules as AddCommand: the group is skipped for Console, the table for Menu,
    /// and the last property with a given console name wins.
    /// </summary>
    public void AddProperty(BasePropertyItem item, string? path, CommandVisibility visibility)
    {
        CreateGroupIfNeeded(path, visibility)?.Add(item);
        if (visibility != CommandVisibility.Menu)
            _properties[item.ConsoleName] = item;
    }

    /// <summary>Returns null for entries that only the console offers.</summary>
    public CommandGroup? CreateGroupIfNeeded(string? path, CommandVisibility visibility) =>
        visibility == CommandVisibility.Console
            ? null
            : (path ?? "")
                .Split('/', StringSplitOptions.RemoveEmptyEntries)
                .Aggregate(_rootGroup, (group, name) => group.GetOrCreateGroup(name));

    /// <summary>
    /// The name must already be in console form: "show_console" can match, while "Show Console"
    /// cannot, because the lookup does not convert it.
    /// </summary>
    public BaseCommandItem? GetCommand(string name) => _commands.GetValueOrDefault(name);

    public BasePropertyItem? GetProperty(string name) => _properties.GetValueOrDefault(name);

    public bool HasValue(string name) => _values.ContainsKey(name);

    /// <summary>
    /// The name is matched exactly and is not trimmed here, although SetValue trims it before
    /// storing.
    /// </summary>
    public string? GetValue(string name) => _values.GetValueOrDefault(name);

    /// <summary>A float, double, int or bool that is missing or does not parse is zero or false.</summary>
    public T? GetValue<T>(string name)
    {
        // The filter's type test applies to the three exceptions together, and IsParsed must hold
        // as well. Text such as "abc" read as an int therefore gives 0, while a failed conversion
        // to a type that is not parsed still reaches the caller.
        try
        {
            return (T?)BaseCommandItem.ChangeType(GetValue(name), typeof(T));
        }
        catch (Exception exception)
            when (exception is FormatException or OverflowException or InvalidCastException && BaseCommandItem.IsParsed(typeof(T)))
        {
            return default;
        }
    }

    /// <summary>A null value removes the entry.</summary>
    public void SetValue(string name, object? value)
    {
        // Trimming comes before the test for an empty name, so a name of blanks only is ignored
        // too.
        name = name.Trim();
        if (name == "")
            return;
        // The test is on the converted text, so a value for which ToText gives null also removes
        // the entry.
        if (BaseCommandItem.ToText(value) is { } text)
            _values[name] = text;
        else
            _values.Remove(name);
    }

    /// <summary>Only the assembly of the attributes and those that reference it can have marked members.</summary>
    private void CollectMarkedMembers()
    {
        // Comparing full names spares the scan of assemblies that cannot use the attributes. Only
        // assemblies loaded by the time of this call are seen.
        var own = typeof(DevTool).Assembly;
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            if (assembly == own || assembly.GetReferencedAssemblies().Any(reference => reference.FullName == own.FullName))
                foreach (var type in TypesOf(assembly))
                    CollectMarkedMembers(type);
    }

    private void CollectMarkedMembers(Type type)
    {
        // Private members count as well. Inherited statics are left out because FlattenHierarchy
        // is not set, so a marked member is registered once, through the type that declares it.
        const BindingFlags statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (var method in type.GetMethods(statics))
            if (method.GetCustomAttribute<DevCommandAttribute>() is { } marker)
                AddCommand(
                    new ReflectedCommandItem(method, marker.Name, marker.Order) { HelpText = marker.HelpText },
                    marker.Path,
                    marker.Visibility
                );
        // Unless the marker says otherwise, a property is offered in the console only, whereas a
        // marked command goes to both places.
        foreach (var property in type.GetProperties(statics))
            if (property.GetCustomAttribute<DevPropertyAttribute>() is { } marker)
                AddProperty(
                    new ReflectedProperty(target: null, property, marker.Name, marker.Order) { HelpText = marker.HelpText },
                    marker.Path,
                    marker.Visibility
                );
    }

    /// <summary>
    /// An assembly with types that fail to load adds nothing, not even the types that did load, but
    /// the scan goes on with the next one.
    /// </summary>
    private static Type[] TypesOf(Assembly assembly)
    {
        try
        {
            return assembly.GetTypes();
        }
        catch (ReflectionTypeLoadException)
        {
            log.Warn("{0} cannot be interrogated.", assembly.FullName);
            return [];
        }
    }
}
