/*
 * Splits a pattern into Parts once, in Configure, and then builds each line by resolving them in
 * order. Every match of the expression yields the literal text before a specifier and the
 * specifier itself. Until Configure succeeds there are no parts, and PrepareMessage returns an
 * empty string.
 */
using System.Text;
using System.Text.RegularExpressions;
using Korvat.Json;

namespace Korvat.Logging;

/// <summary>
/// Formats lines from a pattern of literal text and conversion specifiers: "%", a width (negative aligns left), "." and a maximum length,
/// the conversion word, and a parameter in braces. Unknown words produce no output.
/// </summary>
public sealed partial class PatternLayout : LogLayout
{
    private readonly List<Part> _parts = [];
    private string _patternSpec = "";

    public override bool Configure(JObject data)
    {
        if (data["pattern"] is not JString pattern)
            return false;
        _patternSpec = pattern.AsString();
        _parts.Clear();
        var end = 0;
        foreach (Match match in Conversion().Matches(_patternSpec))
        {
            // Stays 0 if nothing matches, so the whole pattern is then added as literal text.
            end = match.Index + match.Length;
            AddText(match.Groups["text"].Value);
            // The text before an unknown word is already added, so only the specifier disappears,
            // as "%newline" does in the default pattern.
            if (CreatePart(match.Groups["word"].Value) is not { } part)
                continue;
            if (match.Groups["width"] is { Success: true } width)
                part.Width = int.Parse(width.Value);
            if (match.Groups["most"] is { Success: true } most)
                part.Truncate = int.Parse(most.Value);
            // For a date this checks the format, so an invalid one makes Configure throw.
            if (match.Groups["param"] is { Success: true } param)
                part.Param = param.Value;
            _parts.Add(part);
        }
        AddText(_patternSpec[end..]);
        return true;
    }

    public override string PrepareMessage(LogData data)
    {
        var line = new StringBuilder();
        foreach (var part in _parts)
        {
            var text = part.Resolve(data) ?? "";
            // Cuts before padding: "%5.3level" turns "error" into "err" and then into two spaces
            // and "err".
            if (part.Truncate != 0 && text.Length > part.Truncate)
                text = text[..part.Truncate];
            line.Append(part.Width < 0 ? text.PadRight(-part.Width) : text.PadLeft(part.Width));
        }
        return line.ToString();
    }

    public static Part? CreatePart(string? word) =>
        word switch
        {
            "date" => new DatePart(),
            "message" => new MessagePart(),
            "level" => new LevelPart(),
            "thread" => new ThreadPart(),
            "logger" => new LoggerPart(),
            "dc" => new DCPart(),
            "type" => new TypePart(),
            "epoch" => new EpochPart(),
            "timestamp" => new TimeStampPart(),
            _ => null,
        };

    private void AddText(string text)
    {
        if (text != "")
            _parts.Add(new TextPart(text));
    }

    /// <summary>
    /// A "%" without a conversion word stays literal: in "100% %message" the text group takes "100%
    /// ". The word takes all letters that follow, so "%levelx" is unknown.
    /// </summary>
    [GeneratedRegex(@"(?<text>.*?)%(?<width>-?[0-9]+)?(\.(?<most>[0-9]+))?(?<word>[a-zA-Z]+)(:?{(?<param>.*?)})?", RegexOptions.Singleline)]
    private static partial Regex Conversion();
}
