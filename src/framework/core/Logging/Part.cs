/*
 * Each class turns one piece of a LogData, or the clock or thread state at the time of the call,
 * into text. PatternLayout creates the parts, sets their properties while it is configured and
 * calls Resolve for every message. It also applies Width and Truncate, so Resolve returns the full
 * text, and null counts as empty.
 */
using System.Globalization;
using Korvat.Core;
using Korvat.Utils;
using Stage;

namespace Korvat.Logging;

/// <summary>One element of a log line pattern.</summary>
public abstract class Part
{
    /// <summary>Minimum width in characters: positive aligns right, negative aligns left.</summary>
    public int Width { get; set; }

    /// <summary>Maximum length in characters; 0 means unlimited.</summary>
    public int Truncate { get; set; }

    /// <summary>
    /// Only DatePart uses this; the other parts store it without effect.
    /// </summary>
    public virtual string? Param { get; set; }

    public abstract string? Resolve(LogData data);
}

internal sealed class TextPart(string text) : Part
{
    public override string Resolve(LogData data) => text;
}

internal sealed class DatePart : Part
{
    public override string? Param
    {
        get => base.Param;
        set
        {
            // Reject an invalid date format now instead of while logging.
            _ = DateTime.UnixEpoch.ToString(value, CultureInfo.InvariantCulture);
            base.Param = value;
        }
    }

    /// <summary>
    /// The default "r" gives the RFC 1123 form, as in "Thu, 01 Jan 1970 00:00:00 GMT".
    /// </summary>
    public override string Resolve(LogData data) => Clock.UtcNow.ToString(Param ?? "r", CultureInfo.InvariantCulture);
}

internal sealed class MessagePart : Part
{
    public override string Resolve(LogData data) => data.Message;
}

internal sealed class LevelPart : Part
{
    public override string Resolve(LogData data) => data.Level.ToString().ToLowerInvariant();
}

internal sealed class ThreadPart : Part
{
    /// <summary>
    /// Appenders run on the thread that logs, so this is the caller's thread. An unnamed one with
    /// ID 7 gives "thread7".
    /// </summary>
    public override string Resolve(LogData data) =>
        Thread.CurrentThread.Name?.ToLowerInvariant() ?? $"thread{Environment.CurrentManagedThreadId}";
}

/// <summary>
/// Differs from TypePart when a prefix matched: if "A.B" is handled by configuration "A", this
/// gives "A" and TypePart gives "A.B".
/// </summary>
internal sealed class LoggerPart : Part
{
    public override string Resolve(LogData data) => data.LoggerName;
}

internal sealed class DCPart : Part
{
    public override string? Resolve(LogData data) => data.Context.Name;
}

internal sealed class TypePart : Part
{
    public override string Resolve(LogData data) => data.LogName;
}

internal sealed class EpochPart : Part
{
    public override string Resolve(LogData data) => DateTimeUtils.ToUnixTimestamp(Clock.UtcNow).ToString();
}

internal sealed class TimeStampPart : Part
{
    public override string Resolve(LogData data) => ((long)Framework.TimeSinceStartup).ToString();
}
