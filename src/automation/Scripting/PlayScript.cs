using System.Globalization;

namespace Talvo.Automation;

/// <summary>
/// A text file that plays the game in place of a person. Settings come first; every other line is a time in seconds and one of the
/// <see cref="ScriptCommands"/>.
/// <code>
/// # The first line says what the script shows.
/// scene Street         the packed scene to open instead of the game
/// build debug          makes ./look play it in the debug build
/// size 540 960         the window size; this is the default
/// start 2025-03-04     the date at which the clock starts; this is the default
/// player veteran       a <see cref="PreparedPlayer"/>, if the data folder has no player yet; the default is trained
/// 0.5  swipe left
/// 1    screenshot street
/// 1    end
/// </code>
/// </summary>
public sealed class PlayScript
{
    internal const float FrameDuration = 1 / 60f;

    private readonly List<ScriptCommand> _commands = [];
    private bool _hasEnd;

    public string? Scene { get; private set; }
    public DateTime Start { get; private set; } = new(2025, 3, 4, 12, 0, 0, DateTimeKind.Utc);
    internal PreparedPlayer Player { get; private set; } = PreparedPlayer.Trained;
    internal (int Width, int Height) Size { get; private set; } = (540, 960);

    /// <summary>Sorted by time; commands of the same frame keep the order of their lines.</summary>
    internal IEnumerable<ScriptCommand> Commands => _commands.OrderBy(command => command.Frame);

    /// <exception cref="PlayScriptException">A line is invalid, or the script has no end.</exception>
    public static PlayScript Read(string file)
    {
        var script = new PlayScript();
        foreach (var (index, line) in File.ReadLines(file).Index())
        {
            var source = $"{file}:{index + 1}: '{line.Trim()}'";
            try
            {
                script.Add(line.Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries), source);
            }
            catch (Exception exception) when (exception is FormatException or ArgumentException or OverflowException)
            {
                throw new PlayScriptException($"{source} is invalid. {exception.Message}", exception);
            }
        }
        return script._hasEnd ? script : throw new PlayScriptException($"{file}: the script has no line 'SECONDS end'.");
    }

    internal static int ToFrames(float seconds) => (int)MathF.Round(seconds / FrameDuration);

    internal static float ParseNumber(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    private void Add(string[] words, string source)
    {
        switch (words)
        {
            case [] or ["build", "debug"]:
                break;
            case ["scene", var name]:
                Scene = name;
                break;
            case ["player", var kind]:
                Player = Enum.Parse<PreparedPlayer>(kind, ignoreCase: true);
                break;
            case ["size", var width, var height]:
                Size = (int.Parse(width), int.Parse(height));
                break;
            case ["start", var date]:
                Start = DateTimeOffset.Parse(date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).UtcDateTime;
                break;
            // "screenshots run 0.5 10" takes ten screenshots half a second apart: run-01.png, run-02.png and so on.
            case [var time, "screenshots", var name, var interval, var count]:
                for (var i = 0; i < int.Parse(count); i++)
                    AddCommand(ParseNumber(time) + i * ParseNumber(interval), ["screenshot", $"{name}-{i + 1:00}"], source);
                break;
            case [var time, .. var command]:
                AddCommand(ParseNumber(time), command, source);
                _hasEnd |= command is ["end"];
                break;
        }
    }

    private void AddCommand(float time, string[] words, string source) =>
        _commands.Add(new(ToFrames(time), source, ScriptCommands.Parse(words)));
}
