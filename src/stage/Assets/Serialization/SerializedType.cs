using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Stage;

/// <summary>Cached reflection data for serializing one type.</summary>
internal sealed class SerializedType
{
    private static readonly ConcurrentDictionary<Type, SerializedType> Cache = new();
    private readonly Type _type;
    private readonly bool _hasConstructor;
    private readonly FieldInfo[] _stringFields;
    private object? _defaultInstance;

    private SerializedType(Type type)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        _type = type;
        _hasConstructor = type.GetConstructor(any, []) != null;
        var names = new HashSet<string>();
        Members =
        [
            .. SerializedFields
                .Of(type)
                .Select(field => new SerializedMember(
                    JsonEncodedText.Encode(
                        names.Add(SerializedFields.NameOf(field))
                            ? SerializedFields.NameOf(field)
                            : $"{field.DeclaringType!.Name}.{SerializedFields.NameOf(field)}"
                    ),
                    field
                )),
        ];
        _stringFields = [.. Members.Select(member => member.Field).Where(field => field.FieldType == typeof(string))];
        HoldsOnlyFloats =
            type is { IsValueType: true, IsLayoutSequential: true }
            && Members.All(member => member.Field.FieldType == typeof(float))
            && RuntimeHelpers.SizeOf(type.TypeHandle) == Members.Length * sizeof(float);
    }

    public SerializedMember[] Members { get; }

    /// <summary>True for a struct whose memory is its serialized floats in order, such as a vector or a keyframe.</summary>
    public bool HoldsOnlyFloats { get; }

    /// <summary>A default instance, used to omit default values. Must not be modified.</summary>
    public object DefaultInstance => _defaultInstance ??= Create();

    public static SerializedType Of(Type type) => Cache.GetOrAdd(type, known => new SerializedType(known));

    /// <summary>Creates an instance. A data type without a parameterless constructor is created with zeroed fields.</summary>
    public object Create()
    {
        // Invoking the constructor through reflection would compile a stub for each type, which delays the first use of a template.
        if (_hasConstructor)
            return Activator.CreateInstance(_type, nonPublic: true)!;
        if (typeof(StageObject).IsAssignableFrom(_type))
            throw new InvalidOperationException($"{_type} needs a parameterless constructor to be serialized.");
        return RuntimeHelpers.GetUninitializedObject(_type);
    }

    /// <summary>Replaces null strings with empty strings.</summary>
    public void ReplaceNullStrings(object obj)
    {
        foreach (var field in _stringFields)
            if (field.GetValue(obj) == null)
                field.SetValue(obj, "");
    }
}

internal readonly record struct SerializedMember(JsonEncodedText Name, FieldInfo Field);
