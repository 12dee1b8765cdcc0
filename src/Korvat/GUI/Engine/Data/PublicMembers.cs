using System.Collections.Concurrent;
using System.Reflection;

namespace Korvat.GUIEngine;

/// <summary>Finds the members of rows and views that bindings can name: public fields and auto-properties.</summary>
internal static class PublicMembers
{
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
    private static readonly ConcurrentDictionary<Type, (string Name, FieldInfo Field)[]> Cache = new();

    /// <summary>Base class members first, then in declaration order. A property is represented by its backing field.</summary>
    public static (string Name, FieldInfo Field)[] Of(Type type) => Cache.GetOrAdd(type, Collect);

    private static (string Name, FieldInfo Field)[] Collect(Type type) =>
        [
            .. type.BaseType == null ? [] : Of(type.BaseType),
            .. from field in type.GetFields(Declared | BindingFlags.NonPublic)
            let name = field.Name[0] == '<' ? field.Name[1..field.Name.IndexOf('>')] : field.Name
            where field.IsPublic || (field.Name[0] == '<' && type.GetProperty(name, Declared) != null)
            orderby field.MetadataToken
            select (name, field),
        ];
}
