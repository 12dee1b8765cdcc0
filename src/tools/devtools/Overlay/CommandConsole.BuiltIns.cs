/*
 * Implements the console's own commands and the lookup of values that they share.
 * AddBuiltInCommands fills the _builtIn table during setup, and ProcessCommand later finds a
 * command there and invokes it with the typed arguments. Reading goes through TryGetValue and
 * Describe, so "get" and "echo" agree on which value a name has and how it is written. Commands
 * with a single string parameter receive an empty string when nothing follows their name, and
 * treat it as a case of its own.
 */
using System.Text.RegularExpressions;
using Korvat.Core;
using Korvat.Logging;

namespace Talvo.DevTools;

/// <content>The console's own commands. They take precedence over registered ones of the same name.</content>
public sealed partial class CommandConsole
{
    private readonly Dictionary<string, BaseCommandItem> _builtIn = [];

    private static DevTool Tool => ServiceLocator.Get<DevTool>();

    /// <summary>
    /// Matches a name in braces after a dollar sign. The name starts with a letter: "${speed2}" is
    /// a reference with "speed2" in group 1, while "${2speed}" stays plain text.
    /// </summary>
    [GeneratedRegex(@"\$\{([a-zA-Z][a-zA-Z0-9_]*)\}")]
    private static partial Regex ValueReference { get; }

    private void AddBuiltInCommands()
    {
        Add(new CommandItem(ClearConsole, "clear", 0), "Clear the console window");
        Add(new CommandItem(ExitConsole, "exit", 0), "Close the console");
        Add(new CommandItem<string>(EchoCommand, "echo", 0), "Echo the input");
        Add(new CommandItem<string>(HelpCommand, "help", 0), "Show the help screen");
        Add(new CommandItem<string>(GetCommand, "get", 0), "Get a value");
        Add(new CommandItem<string?, string?>(SetCommand, "set", 0), "Set a value");
        Add(new CommandItem<string>(LogCommand, "log", 0), "Show a log");

        // The table's key is the command's own name, and a second command with the same name would
        // throw here.
        void Add(BaseCommandItem command, string help)
        {
            command.HelpText = help;
            _builtIn.Add(command.Name, command);
        }
    }

    private void ClearConsole() => _output.Clear();

    private void ExitConsole() => Close();

    private void EchoCommand(string text)
    {
        if (text != "")
            WriteLine(
                ValueReference.Replace(text, match => TryGetValue(match.Groups[1].Value, out var value) ? Describe(value) : NullText)
            );
    }

    private void HelpCommand(string commandName)
    {
        // Built-in names come first, then the registered ones, each part sorted separately.
        if (commandName == "")
            WriteList(_builtIn.Keys.Order().Concat(Tool.ConsoleCommandNames.Order()));
        else if (FindCommand(commandName) is { } command)
            WriteLine($"  {commandName}: {command.HelpText}");
    }

    private void GetCommand(string commandName)
    {
        if (commandName == "")
            ShowAllProperties();
        else
            WriteLine(TryGetValue(commandName, out var value) ? $"{commandName} = {Describe(value)}" : $"Unknown value: {commandName}");
    }

    private void SetCommand(string? commandName, string? value)
    {
        // A name that is no property is stored as a free value, so "set" can create one. A
        // read-only property is reported instead, because a free value of its name would be hidden
        // behind it.
        if (string.IsNullOrEmpty(commandName))
            ShowAllProperties();
        else if (Tool.GetProperty(commandName) is not { } property)
            Tool.SetValue(commandName, value);
        else if (property.CanWrite)
            property.Value = value;
        else
            WriteLine($"Cannot set value of {commandName}");
    }

    private void LogCommand(string contextName)
    {
        if (contextName == "")
            WriteList(DiagnosticContext.ContextNames.Order());
        else
            foreach (var line in DiagnosticContext.GetContext(contextName)?.History ?? [$"No such context: {contextName}"])
                WriteLine(line);
    }

    private void ShowAllProperties()
    {
        foreach (var name in Tool.PropertyNames.Concat(Tool.ValueNames).Order())
            GetCommand(name);
    }

    private void WriteList(IEnumerable<string> names) => WriteLine($"  {string.Join(", ", names)}");

    /// <summary>A property takes precedence over a free value of the same name.</summary>
    private static bool TryGetValue(string commandName, out object? value)
    {
        var property = Tool.GetProperty(commandName);
        value = property != null ? property.Value : Tool.GetValue(commandName);
        // A property that holds null still counts as found and shows as "(null)". A free value of
        // null cannot be told from a missing one, so it counts as unknown.
        return property != null || value != null;
    }

    private static string Describe(object? value) => BaseCommandItem.ToText(value) ?? NullText;
}
