namespace Stage;

/// <summary>The engine's thread-safe log. The host program and the tests subscribe to <see cref="Written"/>.</summary>
public static class EngineLog
{
    private static readonly bool[] CapturesStack = [false, false, true, false, false];

    public static event Action<EngineLogEntry>? Written;

    public static void Write(string text) => Add(EngineLogKind.Plain, text);

    public static void Warn(string text) => Add(EngineLogKind.Warning, text);

    public static void Error(string text, Exception? exception = null) => Add(EngineLogKind.Error, text, exception);

    /// <summary>Turns stack traces on or off for a kind of entry. By default only errors have them.</summary>
    public static void CaptureStack(EngineLogKind kind, bool full) => CapturesStack[(int)kind] = full;

    private static void Add(EngineLogKind kind, string text, Exception? exception = null)
    {
        if (exception != null)
            text = $"{text}: {exception.GetType().Name}: {exception.Message}";
        var stack = CapturesStack[(int)kind] ? exception?.ToString() ?? Environment.StackTrace : null;
        try
        {
            Written?.Invoke(new(kind, text, stack, exception));
        }
        catch (Exception listenerException)
        {
            // A failing listener must not throw into the code that is logging.
            Console.Error.WriteLine($"{text}\nA listener of the engine log failed: {listenerException}");
        }
    }
}
