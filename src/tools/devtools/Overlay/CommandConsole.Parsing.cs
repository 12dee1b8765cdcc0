using System.Text;

namespace Talvo.DevTools;

/// <content>Parses and runs a line: a command name, then arguments that are separated by spaces or enclosed in double quotes.</content>
public sealed partial class CommandConsole
{
    private const string NullText = "(null)";

    /// <summary>
    /// Parses floats, doubles, ints, bools and enum members, with or without their type's name. Anything else stays a string.
    /// </summary>
    public static object? ConvertValue(string value, Type type)
    {
        if (!type.IsEnum)
            return BaseCommandItem.IsParsed(type) ? BaseCommandItem.ChangeType(value, type) : value;
        var member = Array.Find(Enum.GetNames(type), name => Matches(name) || Matches($"{type.Name}.{name}"));
        return member == null ? value : Enum.Parse(type, member);

        bool Matches(string name) => name.Equals(value, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>Writes the command's result or its error to the output.</summary>
    public void ProcessCommand(string commandLine)
    {
        var parts = commandLine.TrimStart(' ').Split(' ');
        List<object?> arguments = [];
        if (parts[0] == "" || FindCommand(parts[0]) is not { } command || !GetParameters(parts, current: 1, arguments))
            return;
        try
        {
            var result = command.Invoke(ConvertArguments(command, arguments));
            if (command.ReturnType != typeof(void))
                WriteLine(BaseCommandItem.ToText(result) ?? $"{NullText} {command.ReturnType.Name}");
        }
        catch (Exception exception)
        {
            WriteLine($"Error: {(exception.InnerException ?? exception).Message}");
        }
    }

    /// <summary>A command with a single string parameter gets all arguments as one string.</summary>
    private static List<object?> ConvertArguments(BaseCommandItem command, List<object?> arguments) =>
        command.NumParams == 1 && command.GetParameterType(0) == typeof(string)
            ? [string.Join(' ', arguments)]
            :
            [
                .. arguments.Select(
                    (value, i) => i < command.NumParams ? BaseCommandItem.ChangeType(value, command.GetParameterType(i)) : value
                ),
            ];

    /// <summary>Reports an unknown name in the output and returns null.</summary>
    private BaseCommandItem? FindCommand(string name)
    {
        var command = _builtIn.GetValueOrDefault(name) ?? Tool.GetCommand(name);
        if (command == null)
            WriteLine($"Unknown command: {name}");
        return command;
    }

    /// <summary>Reports an unclosed quote in the output and returns false.</summary>
    private bool GetParameters(string[] parts, int current, List<object?> parameters)
    {
        StringBuilder? quoted = null;
        foreach (var part in parts.Skip(current))
        {
            if (quoted != null)
                quoted.Append(' ').Append(part);
            else if (part.StartsWith('"'))
                quoted = new(part[1..]);
            else if (part != "")
                parameters.Add(part);

            if (quoted is not [.., '"'])
                continue;
            parameters.Add(quoted.ToString(0, quoted.Length - 1));
            quoted = null;
        }
        if (quoted != null)
            WriteLine("Could not terminate open string");
        return quoted == null;
    }
}
