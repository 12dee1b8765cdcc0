using System.Globalization;
using Korvat.Core;
using Korvat.Utils;
using Stage;

namespace Korvat.Logging;

/// <summary>A piece of a log line.</summary>
public abstract class Part
{
    /// <summary>The least number of characters: positive aligns right, negative left.</summary>
    public int Width { get; set; }

    /// <summary>The greatest number of characters; 0 keeps all.</summary>
    public int Truncate { get; set; }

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
            // A pattern that no date fits is refused here, not in the midst of logging.
            _ = DateTime.UnixEpoch.ToString(value, CultureInfo.InvariantCulture);
            base.Param = value;
        }
    }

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
    public override string Resolve(LogData data) =>
        Thread.CurrentThread.Name?.ToLowerInvariant() ?? $"thread{Environment.CurrentManagedThreadId}";
}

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
