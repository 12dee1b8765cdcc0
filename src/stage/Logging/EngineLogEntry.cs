namespace Stage;

/// <summary>One line of the engine's log, with where it came from if stacks of its kind are kept.</summary>
public sealed record EngineLogEntry(EngineLogKind Kind, string Text, string? Stack);
