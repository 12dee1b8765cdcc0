using System.Collections.Concurrent;
using System.Reflection;

namespace Stage;

/// <summary>
/// Serialized type names: "BoxCollider" for an engine type, "Talvo.Track.Road, Talvo" for any other. Bundles can be downloaded, so only
/// stage objects and authored types are resolved.
/// </summary>
internal static class TypeNames
{
    private static readonly Assembly Engine = typeof(TypeNames).Assembly;
    private static readonly ConcurrentDictionary<string, Type> Cache = new();

    public static string Of(Type type) =>
        type.Assembly == Engine ? type.FullName![(nameof(Stage).Length + 1)..] : $"{type.FullName}, {type.Assembly.GetName().Name}";

    /// <exception cref="InvalidDataException">The type does not exist or is not serializable.</exception>
    public static Type Find(string name) => Cache.GetOrAdd(name, Resolve);

    private static Type Resolve(string name)
    {
        var comma = name.LastIndexOf(", ", StringComparison.Ordinal);
        var type = comma < 0 ? Engine.GetType($"{nameof(Stage)}.{name}") : LoadGameAssembly(name[(comma + 2)..])?.GetType(name[..comma]);
        if (type == null || !(typeof(StageObject).IsAssignableFrom(type) || type.IsDefined(typeof(AuthoredAttribute), true)))
            throw new InvalidDataException($"The class '{name}' does not exist or is not serializable.");
        return type;
    }

    /// <summary>Loads an assembly that references the engine; returns null for any other.</summary>
    private static Assembly? LoadGameAssembly(string name)
    {
        try
        {
            var assembly = Assembly.Load(new AssemblyName(name));
            return assembly.GetReferencedAssemblies().Any(used => used.Name == Engine.GetName().Name) ? assembly : null;
        }
        catch (Exception exception) when (exception is IOException or BadImageFormatException)
        {
            return null;
        }
    }
}
