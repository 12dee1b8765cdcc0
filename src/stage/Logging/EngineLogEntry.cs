namespace Stage;

/// <summary>A log entry, with a stack trace if those are captured for its kind.</summary>
public sealed record EngineLogEntry(EngineLogKind Kind, string Text, string? Stack, Exception? Exception = null);
