/*
 * Reads a script class's order and overridden callbacks by reflection and caches them per type,
 * for ScriptList to sort and filter by.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Stage;

/// <summary>Caches which callbacks a script class overrides, and its execution order, so that unused callbacks cost nothing.</summary>
internal sealed class ScriptTypeInfo
{
    private static readonly ConcurrentDictionary<Type, ScriptTypeInfo> Cache = new();

    private ScriptTypeInfo(Type type)
    {
        Order = type.GetCustomAttribute<FrameOrderAttribute>()?.Order ?? 0;
        foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic))
        {
            // Inherited protected methods are listed too, so an override in an intermediate base
            // class counts, while Script's own empty versions do not.
            if (method.DeclaringType == typeof(Script) || method.GetBaseDefinition().DeclaringType != typeof(Script))
                continue;
            // OnFrame, for example, becomes Frame.
            if (Enum.TryParse<ScriptCallback>(method.Name["On".Length..], out var call))
                Callbacks |= call;
        }
    }

    public int Order { get; }
    public ScriptCallback Callbacks { get; }

    public static ScriptTypeInfo Of(Type type) => Cache.GetOrAdd(type, static type => new(type));
}
