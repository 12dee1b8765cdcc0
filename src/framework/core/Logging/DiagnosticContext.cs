using Korvat.Core;

namespace Korvat.Logging;

/// <summary>A named log channel that keeps its most recent lines and raises an event for each new one.</summary>
public class DiagnosticContext
{
    private static readonly Dictionary<string, DiagnosticContext> _contexts = [];
    private static int _maxHistory = 10;

    private readonly string _name;
    private readonly Queue<string> _history = [];

    /// <summary>Replaces any earlier context of this name. An empty name means "root".</summary>
    public DiagnosticContext(string name)
    {
        _name = name;
        _contexts[name == "" ? "root" : name] = this;
    }

    public static DiagnosticContext RootContext { get; } = new RootDiagnosticContext();

    /// <summary>The number of lines each context keeps.</summary>
    public static int MaxHistory
    {
        get => _maxHistory;
        set => _maxHistory = Math.Max(0, value);
    }

    public static IReadOnlyCollection<string> ContextNames => _contexts.Keys;

    public virtual string? Name => _name;

    /// <summary>Raised for every line, on the logging thread.</summary>
    public Dispatch<DiagnosticContext, string> Updated { get; } = new();

    /// <summary>A snapshot of the most recent lines, oldest first.</summary>
    public IReadOnlyCollection<string> History
    {
        get
        {
            lock (_history)
                return [.. _history];
        }
    }

    public static DiagnosticContext? GetContext(string name) => _contexts.GetValueOrDefault(name);

    internal void AddMessage(string line)
    {
        lock (_history)
        {
            _history.Enqueue(line);
            while (_history.Count > MaxHistory)
                _history.Dequeue();
        }
        Updated.Raise(this, line);
    }
}
