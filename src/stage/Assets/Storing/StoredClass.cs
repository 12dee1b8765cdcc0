/*
 * Looks up once per type what reading and writing its instances need: a constructor, the fields
 * with their stored names, and an instance with default values. Callers go through Of, which keeps
 * one result per type for the life of the process. The writer compares fields with those of Fresh
 * to leave out defaults; the reader calls Create and later FillTexts, so that strings absent from
 * the data don't stay null.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Stage;

/// <summary>Cached reflection data for serializing one type.</summary>
internal sealed class StoredClass
{
    private static readonly ConcurrentDictionary<Type, StoredClass> Known = new();
    private readonly Type _type;
    private readonly ConstructorInvoker? _constructor;
    private readonly FieldInfo[] _texts;
    private object? _fresh;

    private StoredClass(Type type)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        _type = type;
        _constructor = type.GetConstructor(any, []) is { } constructor ? ConstructorInvoker.Create(constructor) : null;
        // The first field to claim a name keeps it, and a later one with the same name gets its
        // declaring type in front. If a second "speed" is declared in Base, it is stored as
        // "Base.speed", so the result depends on the order of StoredFields.Of.
        var names = new HashSet<string>();
        Members =
        [
            .. StoredFields
                .Of(type)
                .Select(field => new StoredMember(
                    JsonEncodedText.Encode(
                        names.Add(StoredFields.NameOf(field))
                            ? StoredFields.NameOf(field)
                            : $"{field.DeclaringType!.Name}.{StoredFields.NameOf(field)}"
                    ),
                    field
                )),
        ];
        _texts = [.. Members.Select(member => member.Field).Where(field => field.FieldType == typeof(string))];
    }

    public StoredMember[] Members { get; }

    /// <summary>A default instance, used to omit default values. Must not be modified.</summary>
    public object Fresh => _fresh ??= Create();

    public static StoredClass Of(Type type) => Known.GetOrAdd(type, known => new StoredClass(known));

    /// <summary>Creates an instance. A data type without a parameterless constructor is created with zeroed fields.</summary>
    public object Create()
    {
        if (_constructor != null)
            return _constructor.Invoke();
        if (typeof(StageObject).IsAssignableFrom(_type))
            throw new InvalidOperationException($"{_type} needs a parameterless constructor to be serialized.");
        // No constructor or field initializer runs here.
        return RuntimeHelpers.GetUninitializedObject(_type);
    }

    /// <summary>Replaces null strings with empty strings.</summary>
    public void FillTexts(object thing)
    {
        foreach (var field in _texts)
            if (field.GetValue(thing) == null)
                field.SetValue(thing, "");
    }
}

internal readonly record struct StoredMember(JsonEncodedText Name, FieldInfo Field);
