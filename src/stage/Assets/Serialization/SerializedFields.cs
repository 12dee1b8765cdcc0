/*
 * Selects the fields of a type that are stored, and their order, and caches the result per type.
 * Collect walks the base classes, IsSerialized judges each field and CanSerialize its type, which
 * for structs leads back to Of. Callers share the cached array and must not change it.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;

namespace Stage;

/// <summary>Determines the serialized fields of a type, for loading, saving and cloning alike.</summary>
internal static class SerializedFields
{
    /// <summary>
    /// DeclaredOnly makes Collect ask each class separately, which also yields private fields of
    /// base classes.
    /// </summary>
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Cache = new();

    /// <summary>Base class fields first, then in declaration order.</summary>
    public static FieldInfo[] Of(Type type) => Cache.GetOrAdd(type, Collect);

    /// <summary>The serialized name: the field's name, or the property's name for a backing field.</summary>
    public static string NameOf(FieldInfo field) => field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name;

    private static FieldInfo[] Collect(Type type)
    {
        var fields = new List<FieldInfo>();
        // Inserting at the front puts base classes first. Sorting by token gives declaration
        // order, since GetFields promises none.
        for (var owner = type; owner != null && owner != typeof(object); owner = owner.BaseType)
            fields.InsertRange(0, owner.GetFields(Declared).Where(IsSerialized).OrderBy(field => field.MetadataToken));
        return [.. fields];
    }

    private static bool IsSerialized(FieldInfo field)
    {
        // The attribute admits a field whatever its access or type.
        if (field.IsDefined(typeof(AuthoredAttribute)))
            return true;
        if (!CanSerialize(field.FieldType))
            return false;
        // A name like "<Speed>k__BackingField" belongs to an automatic property, whose public
        // setter decides. Other fields must be public and writable.
        if (field.Name[0] != '<')
            return field.IsPublic && !field.IsInitOnly;
        var property = field.DeclaringType!.GetProperty(NameOf(field), Declared);
        return property?.SetMethod is { IsPublic: true };
    }

    /// <summary>Whether values of this type can be serialized.</summary>
    public static bool CanSerialize(Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return CanSerialize(inner);
        if (
            type.IsPrimitive
            || type.IsEnum
            || type == typeof(string)
            || type == typeof(DateTime)
            || type == typeof(TimeSpan)
            || type == typeof(Type)
        )
            return true;
        if (typeof(StageObject).IsAssignableFrom(type) || type.IsDefined(typeof(AuthoredAttribute), true))
            return true;
        if (type.IsArray)
            return CanSerialize(type.GetElementType()!);
        if (type.IsGenericType && type.GetGenericTypeDefinition() is var form && (form == typeof(List<>) || form == typeof(Dictionary<,>)))
            return type.GetGenericArguments().All(CanSerialize);
        // A struct needs at least one serialized field, unless it shares the namespace of Vector3.
        // Remaining classes are refused.
        return type.IsValueType && (type.Namespace == typeof(Vector3).Namespace || Of(type).Length > 0);
    }
}
