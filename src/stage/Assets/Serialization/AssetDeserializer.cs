/*
 * Rebuilds hierarchies, assets and plain values from JSON by reflection. ReadTree works in two
 * passes: it creates all objects with their components and only then fills the fields, so a
 * reference such as "#3.1" can point forwards as well as backwards. Fill sets the fields of one
 * object, and ReadValue chooses by JSON kind and declared type how to read each value, recursing
 * into lists, structs, maps and records. The current hierarchy is kept in a field meanwhile, so
 * one instance must not read two hierarchies at once.
 */
using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Stage;

/// <summary>
/// Deserializes what <see cref="AssetSerializer"/> wrote. <paramref name="find"/> returns the asset at an address, or null.
/// </summary>
internal sealed class AssetDeserializer(Func<string, StageObject?> find)
{
    /// <summary>
    /// The objects that '#' ids refer to. While it is empty, resolving such an id throws
    /// InvalidDataException.
    /// </summary>
    private IReadOnlyList<SceneObject> _tree = [];

    /// <summary>
    /// Reads a hierarchy as a template, so no script is awakened. <paramref name="rootCreated"/> is called before the fields are read.
    /// </summary>
    public SceneObject ReadTree(JsonElement objects, Action<SceneObject> rootCreated)
    {
        var created = new List<SceneObject>();
        // Parents are stored before their children, so the list built so far already holds the
        // parent that CreateObject looks up.
        foreach (var stored in objects.EnumerateArray())
            created.Add(CreateObject(stored, created));
        if (created.Count == 0)
            throw new InvalidDataException("The hierarchy is empty.");

        rootCreated(created[0]);
        _tree = created;
        var next = 0;
        foreach (var stored in objects.EnumerateArray())
        {
            var component = 0;
            // Records and components are matched by position alone. This relies on CreateObject
            // having added exactly one component per record, in the stored order.
            foreach (var fields in stored.GetProperty("components").EnumerateArray())
                Fill(created[next].Components[component++], fields);
            next++;
        }
        _tree = [];
        return created[0];
    }

    /// <summary>
    /// Goes through the members of the type, not through the JSON: a member without a stored value
    /// keeps what the constructor gave it, and a stored name without a member is ignored.
    /// </summary>
    public void Fill(object obj, JsonElement fields)
    {
        var stored = SerializedType.Of(obj.GetType());
        foreach (var (name, field) in stored.Members)
            if (fields.TryGetProperty(name.EncodedUtf8Bytes, out var value))
                field.SetValue(obj, ReadValue(value, field.FieldType));
        stored.ReplaceNullStrings(obj);
    }

    /// <summary>
    /// An object without "parent" becomes the root template. For "isLayout" and "isActive" only the
    /// presence counts, since the serializer writes them just when they differ from the usual
    /// value.
    /// </summary>
    private static SceneObject CreateObject(JsonElement stored, List<SceneObject> created)
    {
        var name = stored.GetProperty("name").GetString()!;
        var isLayout = stored.TryGetProperty("isLayout", out _);
        var obj = stored.TryGetProperty("parent", out var parentId)
            ? new SceneObject(name, ((SceneObject)HierarchyIds.At(created, parentId.GetString())).Transform, isLayout)
            : SceneObject.Template(name, isLayout);
        if (stored.TryGetProperty("isActive", out _))
            obj.IsActive = false;
        if (stored.TryGetProperty("layer", out var layer))
            obj.Layer = layer.GetInt32();
        if (stored.TryGetProperty("tag", out var tag))
            obj.Tag = tag.GetString()!;
        // The first record belongs to the transform, which the object has from its construction,
        // so adding it again would shift the positions that ReadTree fills by.
        foreach (var component in stored.GetProperty("components").EnumerateArray().Skip(1))
            obj.Add(ClassOf(component, typeof(Component)));
        return obj;
    }

    /// <summary>
    /// A record names its class only if it differs from the declared type. The check stops data
    /// from putting an object of an unrelated type into a field.
    /// </summary>
    private static Type ClassOf(JsonElement fields, Type declared)
    {
        if (!fields.TryGetProperty(AssetSerializer.Class, out var name))
            return declared;
        var type = TypeNames.Find(name.GetString()!);
        return declared.IsAssignableFrom(type) ? type : throw new InvalidDataException($"{type} was found where {declared} is expected.");
    }

    private object? ReadValue(JsonElement value, Type type)
    {
        // A boxed value of the inner type also fits a nullable field, so the rest need not know
        // about nullables.
        type = Nullable.GetUnderlyingType(type) ?? type;
        switch (value.ValueKind)
        {
            case JsonValueKind.Null:
                return type == typeof(string) ? "" : null;
            case JsonValueKind.True or JsonValueKind.False:
                return value.GetBoolean();
            case JsonValueKind.Number:
                return ReadNumber(value, type);
            case JsonValueKind.String:
                return ReadString(value.GetString()!, type);
            case JsonValueKind.Array:
                // A JSON array is either a list or the fields of a struct in order: [1,2,3] can be
                // an int[] or a struct of three numbers. The declared type decides.
                return type.IsArray || type.IsGenericType && typeof(IList).IsAssignableFrom(type)
                    ? ReadList(value, type)
                    : ReadStruct(value, type);
            default:
                return typeof(IDictionary).IsAssignableFrom(type) ? ReadMap(value, type) : ReadRecord(value, type);
        }
    }

    /// <summary>
    /// The less frequent number types go through decimal, which holds every 64-bit integer exactly.
    /// A number outside the range of the type throws, such as 300 for a byte.
    /// </summary>
    private static object ReadNumber(JsonElement value, Type type) =>
        Type.GetTypeCode(type) switch
        {
            TypeCode.Single => value.GetSingle(),
            TypeCode.Int32 => value.GetInt32(),
            TypeCode.Double => value.GetDouble(),
            _ => Convert.ChangeType(value.GetDecimal(), type, CultureInfo.InvariantCulture),
        };

    /// <summary>
    /// The declared type decides what the text means. Whatever matches no value type is taken as a
    /// reference, so a new type that is stored as text needs its case above that point.
    /// </summary>
    private object? ReadString(string text, Type type)
    {
        if (type == typeof(string))
            return text;
        if (type == typeof(Type))
            return TypeNames.Find(text);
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
        // Covers map keys, which are text in JSON ("7" becomes 7), as well as characters and
        // non-finite numbers such as "NaN".
        if (type.IsPrimitive)
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        // A leading '#' means the hierarchy being read; "props:lamp#3" goes to the lookup as a
        // whole. An asset that is not found leaves the reference null.
        var obj = text.StartsWith('#') ? HierarchyIds.At(_tree, text) : find(text);
        if (obj == null || type.IsInstanceOfType(obj))
            return obj;
        throw new InvalidDataException($"'{text}' is a {obj.GetType()} where {type} is expected.");
    }

    private IList ReadList(JsonElement value, Type type)
    {
        var element = type.GetElementType() ?? type.GetGenericArguments()[0];
        // An array gets its full length now and is filled by index, because its size is fixed and
        // Add would throw.
        var list = type.IsArray ? Array.CreateInstance(element, value.GetArrayLength()) : (IList)Activator.CreateInstance(type)!;
        var next = 0;
        foreach (var entry in value.EnumerateArray())
            if (type.IsArray)
                list[next++] = ReadValue(entry, element);
            else
                list.Add(ReadValue(entry, element));
        return list;
    }

    /// <summary>
    /// Fields are matched by position, in the order that the serializer used, so reordering the
    /// fields of a struct changes the meaning of stored data. If the lengths differ, the surplus on
    /// either side is ignored.
    /// </summary>
    private object ReadStruct(JsonElement value, Type type)
    {
        var stored = SerializedType.Of(type);
        if (stored.HoldsOnlyFloats && value.GetArrayLength() == stored.Members.Length)
            return ReadFloats(value, type);
        // Stays boxed as object, so that each SetValue changes this one instance and not a copy.
        var created = Activator.CreateInstance(type)!;
        foreach (var (field, entry) in SerializedFields.Of(type).Zip(value.EnumerateArray()))
            field.SetValue(created, ReadValue(entry, field.FieldType));
        return created;
    }

    /// <summary>Reads a float-only struct without slow per-field reflection. Most template and clip values are such structs.</summary>
    private object ReadFloats(JsonElement value, Type type)
    {
        Span<float> numbers = stackalloc float[value.GetArrayLength()];
        var next = 0;
        // Non-finite numbers are stored as strings and take the slower way through ReadValue.
        foreach (var entry in value.EnumerateArray())
            numbers[next++] = entry.ValueKind == JsonValueKind.Number ? entry.GetSingle() : (float)ReadValue(entry, typeof(float))!;
        // Copies the bytes of the buffer into a new boxed struct. This holds only if the struct
        // consists of exactly these floats in this order, hence the checks in ReadStruct.
        return RuntimeHelpers.Box(ref MemoryMarshal.AsBytes(numbers)[0], type.TypeHandle)!;
    }

    /// <summary>
    /// Starts from a fresh instance, whose defaults stand in for the fields that the serializer
    /// left out.
    /// </summary>
    private object ReadRecord(JsonElement fields, Type declared)
    {
        var record = SerializedType.Of(ClassOf(fields, declared)).Create();
        Fill(record, fields);
        return record;
    }

    /// <summary>
    /// Keys are property names and therefore text, which ReadString converts to the key type. A
    /// repeated key throws.
    /// </summary>
    private IDictionary ReadMap(JsonElement value, Type type)
    {
        var arguments = type.GetGenericArguments();
        var map = (IDictionary)Activator.CreateInstance(type)!;
        foreach (var entry in value.EnumerateObject())
            map.Add(ReadString(entry.Name, arguments[0])!, ReadValue(entry.Value, arguments[1]));
        return map;
    }
}
