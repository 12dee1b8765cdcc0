namespace Stage;

/// <summary>The engine's own log, for any thread. The program shows what is written; tests listen to it.</summary>
public static class EngineLog
{
    private static readonly bool[] KeepsStack = [false, false, true, false, false];

    public static event Action<EngineLogEntry>? Written;

    public static void Write(string text) => Add(EngineLogKind.Plain, text);

    public static void Warn(string text) => Add(EngineLogKind.Warning, text);

    public static void Error(string text, Exception? fault = null) => Add(EngineLogKind.Error, text, fault);

    /// <summary>Errors keep full stacks at first, the other kinds none.</summary>
    public static void CaptureStack(EngineLogKind kind, bool full) => KeepsStack[(int)kind] = full;

    private static void Add(EngineLogKind kind, string text, Exception? fault = null)
    {
        if (fault != null)
            text = $"{text}: {fault.GetType().Name}: {fault.Message}";
        var stack = KeepsStack[(int)kind] ? fault?.ToString() ?? Environment.StackTrace : null;
        try
        {
            Written?.Invoke(new(kind, text, stack));
        }
        catch (Exception listenerFault)
        {
            // A broken listener must not end what was about to be reported.
            Console.Error.WriteLine($"{text}\nA listener of the engine log failed: {listenerFault}");
        }
    }
}
