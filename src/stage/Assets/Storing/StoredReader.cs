/*
 * Rebuilds objects from JSON, choosing each conversion by the kind of JSON value and the type of
 * the receiving field. A hierarchy takes two passes: Make creates all objects and components, then
 * Fill sets their fields, so a reference may point to an object that comes later. Fill and
 * ReadValue call each other through lists, structs, records and maps to any depth. While the
 * second pass runs, the shared tree list resolves texts such as "#3.1"; other references go to the
 * find delegate.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Stage;

/// <summary>
/// Deserializes what <see cref="AssetSerializer"/> wrote. <paramref name="find"/> returns the asset at an address, or null.
/// </summary>
internal sealed class StoredReader(Func<string, StageObject?> find)
{
    /// <summary>
    /// Filled only during the second pass of ReadTree. While it is empty, a reference that starts
    /// with '#' fails with InvalidDataException.
    /// </summary>
    private IReadOnlyList<SceneObject> _tree = [];

    /// <summary>
    /// Reads a hierarchy as a template, so no script is awakened. <paramref name="rootCreated"/> is called before the fields are read.
    /// </summary>
    public SceneObject ReadTree(JsonElement objects, Action<SceneObject> rootMade)
    {
        var made = new List<SceneObject>();
        // Make sees the list as built so far, so a parent has to be stored before its children, as
        // the writer's depth-first order ensures.
        foreach (var stored in objects.EnumerateArray())
            made.Add(Make(stored, made));
        if (made.Count == 0)
            throw new InvalidDataException("The tree is empty.");

        rootMade(made[0]);
        _tree = made;
        var next = 0;
        foreach (var stored in objects.EnumerateArray())
        {
            // Stored components are matched to real ones by position alone, so Make must add them
            // in stored order.
            var component = 0;
            foreach (var fields in stored.GetProperty("components").EnumerateArray())
                Fill(made[next].Components[component++], fields);
            next++;
        }
        _tree = [];
        return made[0];
    }

    /// <summary>
    /// Fields missing from the JSON keep the value they already have, which for a new instance is
    /// the default that the writer left out.
    /// </summary>
    public void Fill(object thing, JsonElement fields)
    {
        var stored = StoredClass.Of(thing.GetType());
        foreach (var (name, field) in stored.Members)
            if (fields.TryGetProperty(name.EncodedUtf8Bytes, out var value))
                field.SetValue(thing, ReadValue(value, field.FieldType));
        stored.FillTexts(thing);
    }

    private static SceneObject Make(JsonElement stored, List<SceneObject> made)
    {
        var name = stored.GetProperty("name").GetString()!;
        // Only the presence of "isLayout" and "isActive" counts and their values are not read,
        // because the writer emits them just when they differ from the default.
        var isLayout = stored.TryGetProperty("isLayout", out _);
        var thing = stored.TryGetProperty("parent", out var place)
            ? new SceneObject(name, ((SceneObject)TreePlaces.At(made, place.GetString())).Transform, isLayout)
            : SceneObject.Template(name, isLayout);
        if (stored.TryGetProperty("isActive", out _))
            thing.IsActive = false;
        if (stored.TryGetProperty("layer", out var layer))
            thing.Layer = layer.GetInt32();
        if (stored.TryGetProperty("tag", out var tag))
            thing.Tag = tag.GetString()!;
        // The first entry is skipped because the object already has its first component, the
        // transform, when it is created. ReadTree still fills it from that entry.
        foreach (var component in stored.GetProperty("components").EnumerateArray().Skip(1))
            thing.Add(ClassOf(component, typeof(Component)));
        return thing;
    }

    private static Type ClassOf(JsonElement fields, Type declared)
    {
        if (!fields.TryGetProperty(StoredWriter.Class, out var name))
            return declared;
        var type = ClassNames.Find(name.GetString()!);
        // Rejects a class that the field or component list can't hold before an instance of it is
        // created.
        return declared.IsAssignableFrom(type) ? type : throw new InvalidDataException($"{type} was found where {declared} is expected.");
    }

    private object? ReadValue(JsonElement value, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        switch (value.ValueKind)
        {
            case JsonValueKind.Null:
                // Null strings inside lists and maps become empty here; FillTexts covers only the
                // direct fields of an object.
                return type == typeof(string) ? "" : null;
            case JsonValueKind.True or JsonValueKind.False:
                return value.GetBoolean();
            case JsonValueKind.Number:
                return ReadNumber(value, type);
            case JsonValueKind.String:
                return ReadText(value.GetString()!, type);
            case JsonValueKind.Array:
                // The writer uses arrays for lists and for plain structs alike, so only the
                // declared type tells them apart.
                return type.IsArray || type.IsGenericType && typeof(IList).IsAssignableFrom(type)
                    ? ReadList(value, type)
                    : ReadStruct(value, type);
            default:
                return typeof(IDictionary).IsAssignableFrom(type) ? ReadMap(value, type) : ReadRecord(value, type);
        }
    }

    /// <summary>
    /// The remaining numeric types go through decimal, which holds a large long exactly where a
    /// double would round it. A value outside the range of the target type throws.
    /// </summary>
    private static object ReadNumber(JsonElement value, Type type) =>
        Type.GetTypeCode(type) switch
        {
            TypeCode.Single => value.GetSingle(),
            TypeCode.Int32 => value.GetInt32(),
            TypeCode.Double => value.GetDouble(),
            _ => Convert.ChangeType(value.GetDecimal(), type, CultureInfo.InvariantCulture),
        };

    private object? ReadText(string text, Type type)
    {
        // Tested first so that a plain string such as "#1" stays text and is not taken for a
        // reference.
        if (type == typeof(string))
            return text;
        if (type == typeof(Type))
            return ClassNames.Find(text);
        if (type == typeof(DateTime))
            return DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind);
        if (type == typeof(TimeSpan))
            return TimeSpan.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(byte[]))
            return Convert.FromBase64String(text);
        if (type.IsEnum)
            return Enum.Parse(type, text);
        if (type == typeof(ShaderId))
            return (ShaderId)text;
        // Reached by chars, by non-finite numbers stored as text such as "NaN", and by map keys:
        // the key "3" of a map with int keys becomes 3.
        if (type.IsPrimitive)
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        // What is left is a reference, into the current tree or to an asset. An address that find
        // doesn't know gives null, not an error.
        var thing = text.StartsWith('#') ? TreePlaces.At(_tree, text) : find(text);
        if (thing == null || type.IsInstanceOfType(thing))
            return thing;
        throw new InvalidDataException($"'{text}' is a {thing.GetType()} where {type} is expected.");
    }

    private IList ReadList(JsonElement value, Type type)
    {
        var element = type.GetElementType() ?? type.GetGenericArguments()[0];
        var list = type.IsArray ? Array.CreateInstance(element, value.GetArrayLength()) : (IList)Activator.CreateInstance(type)!;
        var next = 0;
        foreach (var entry in value.EnumerateArray())
            if (type.IsArray)
                list[next++] = ReadValue(entry, element);
            else
                list.Add(ReadValue(entry, element));
        return list;
    }

    private object ReadStruct(JsonElement value, Type type)
    {
        var made = Activator.CreateInstance(type)!;
        // Values are matched by position, so [1,2,3] sets the first three fields in the order of
        // StoredFields.Of. With fewer entries the other fields keep their defaults, and surplus
        // entries are ignored. The struct stays boxed in an object so that SetValue changes this
        // instance and not a copy.
        foreach (var (field, entry) in StoredFields.Of(type).Zip(value.EnumerateArray()))
            field.SetValue(made, ReadValue(entry, field.FieldType));
        return made;
    }

    private object ReadRecord(JsonElement fields, Type declared)
    {
        var record = StoredClass.Of(ClassOf(fields, declared)).Create();
        Fill(record, fields);
        return record;
    }

    private IDictionary ReadMap(JsonElement value, Type type)
    {
        var arguments = type.GetGenericArguments();
        var map = (IDictionary)Activator.CreateInstance(type)!;
        // JSON property names are always text, so keys are converted by ReadText. A repeated key
        // makes Add throw.
        foreach (var entry in value.EnumerateObject())
            map.Add(ReadText(entry.Name, arguments[0])!, ReadValue(entry.Value, arguments[1]));
        return map;
    }
}
