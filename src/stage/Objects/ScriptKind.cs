/*
 * Reflects over a script class to find its overridden callbacks, as flags that Script.Invoke and
 * ScriptList test before calling or listing a script.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Stage;

/// <summary>Caches which callbacks a script class overrides, and its execution order, so that unused callbacks cost nothing.</summary>
internal sealed class ScriptKind
{
    private static readonly ConcurrentDictionary<Type, ScriptKind> Known = new();

    private ScriptKind(Type type)
    {
        Order = type.GetCustomAttribute<FrameOrderAttribute>()?.Order ?? 0;
        foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic))
        {
            // Keeps only overrides of methods first declared in Script, including those inherited
            // from an intermediate base class.
            if (method.DeclaringType == typeof(Script) || method.GetBaseDefinition().DeclaringType != typeof(Script))
                continue;
            // "OnFrame" is cut to "Frame" and sets ScriptCall.Frame; names without a matching flag
            // are ignored.
            if (Enum.TryParse<ScriptCall>(method.Name["On".Length..], out var call))
                Calls |= call;
        }
    }

    public int Order { get; }
    public ScriptCall Calls { get; }

    public static ScriptKind Of(Type type) => Known.GetOrAdd(type, static type => new(type));
}
