using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Stage;

/// <summary>What saving and loading need to know of one class.</summary>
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

    /// <summary>An object as its constructor makes it, to tell which values need no storing. Never change it.</summary>
    public object Fresh => _fresh ??= Create();

    public static StoredClass Of(Type type) => Known.GetOrAdd(type, known => new StoredClass(known));

    /// <summary>A record may lack a constructor without parameters; its fields are then all empty.</summary>
    public object Create()
    {
        if (_constructor != null)
            return _constructor.Invoke();
        if (typeof(StageObject).IsAssignableFrom(_type))
            throw new InvalidOperationException($"{_type} needs a constructor without parameters to be stored.");
        return RuntimeHelpers.GetUninitializedObject(_type);
    }

    /// <summary>An absent text is the empty text.</summary>
    public void FillTexts(object thing)
    {
        foreach (var field in _texts)
            if (field.GetValue(thing) == null)
                field.SetValue(thing, "");
    }
}

internal readonly record struct StoredMember(JsonEncodedText Name, FieldInfo Field);
