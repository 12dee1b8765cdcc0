using System.Collections.Concurrent;
using System.Reflection;

namespace Stage;

/// <summary>
/// The names of classes in the stored form: "BoxCollider" for one of the engine, "Talvo.Track.Road, Talvo" for any other.
/// Files may come from elsewhere, so only what is made for the stage can be named: its objects and authored records.
/// </summary>
internal static class ClassNames
{
    private static readonly Assembly Engine = typeof(ClassNames).Assembly;
    private static readonly ConcurrentDictionary<string, Type> Known = new();

    public static string Of(Type type) =>
        type.Assembly == Engine ? type.FullName![(nameof(Stage).Length + 1)..] : $"{type.FullName}, {type.Assembly.GetName().Name}";

    /// <exception cref="InvalidDataException">There is no such class, or it may not be named.</exception>
    public static Type Find(string name) => Known.GetOrAdd(name, Resolve);

    private static Type Resolve(string name)
    {
        var comma = name.LastIndexOf(", ", StringComparison.Ordinal);
        var type = comma < 0 ? Engine.GetType($"{nameof(Stage)}.{name}") : House(name[(comma + 2)..])?.GetType(name[..comma]);
        if (type == null || !(typeof(StageObject).IsAssignableFrom(type) || type.IsDefined(typeof(AuthoredAttribute), true)))
            throw new InvalidDataException($"The class '{name}' is not known here.");
        return type;
    }

    /// <summary>An assembly of the program that builds on the engine; null for all others.</summary>
    private static Assembly? House(string name)
    {
        try
        {
            var assembly = Assembly.Load(new AssemblyName(name));
            return assembly.GetReferencedAssemblies().Any(used => used.Name == Engine.GetName().Name) ? assembly : null;
        }
        catch (Exception fault) when (fault is IOException or BadImageFormatException)
        {
            return null;
        }
    }
}
