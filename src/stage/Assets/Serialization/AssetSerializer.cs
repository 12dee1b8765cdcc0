/*
 * Writes hierarchies and records as JSON, field by field, and omits each field that equals the one
 * in a default instance of its type; changing a default therefore changes what existing data
 * means. WriteTree numbers the hierarchy and writes its objects as a flat array, WriteRecord hands
 * the changed fields to WriteValue, and that recurses into nested values. AssetDeserializer
 * mirrors this format, so the two must be changed together.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Stage;

/// <summary>
/// Serializes object hierarchies, assets and data types as JSON, omitting default values. <paramref name="addressOf"/> returns the address
/// of a referenced asset.
/// </summary>
internal sealed class AssetSerializer(Utf8JsonWriter json, Func<StageObject, string> addressOf)
{
    public const string Class = "$class";
    /// <summary>
    /// Set only while WriteTree runs. Outside of it, references all go through the address
    /// callback.
    /// </summary>
    private HierarchyIds? _tree;

    public void WriteTree(SceneObject root)
    {
        // All ids must exist before the first field is written, since a component can refer to an
        // object further down.
        _tree = new HierarchyIds(root);
        json.WriteStartArray();
        foreach (var obj in _tree.Objects)
        {
            json.WriteStartObject();
            json.WriteString("name", obj.Name);
            // The root has no "parent", by which the reader recognizes it. The depth-first order
            // puts each parent ahead of its children.
            if (obj != root)
                json.WriteString("parent", _tree.Of(obj.Transform.Parent!.SceneObject));
            if (obj.Transform is RectTransform)
                json.WriteBoolean("isLayout", true);
            if (!obj.IsActive)
                json.WriteBoolean("isActive", false);
            if (obj.Layer != 0)
                json.WriteNumber("layer", obj.Layer);
            if (!string.IsNullOrEmpty(obj.Tag))
                json.WriteString("tag", obj.Tag);
            json.WriteStartArray("components");
            // A transform is written without its class, because "isLayout" already tells the
            // reader which kind to create. Other components are declared as Component, so their
            // class is written.
            foreach (var component in obj.Components)
                WriteRecord(component, typeof(Transform).IsInstanceOfType(component) ? component.GetType() : typeof(Component));
            json.WriteEndArray();
            json.WriteEndObject();
        }
        json.WriteEndArray();
        _tree = null;
    }

    /// <summary>Writes the type name only if it differs from the declared type.</summary>
    public void WriteRecord(object obj, Type declared)
    {
        var type = obj.GetType();
        var stored = SerializedType.Of(type);
        json.WriteStartObject();
        if (type != declared)
            json.WriteString(Class, TypeNames.Of(type));
        foreach (var (name, field) in stored.Members)
        {
            var value = field.GetValue(obj);
            // A field that is initialized to 1 is left out at 1 but written at 0.
            if (IsSame(value, field.GetValue(stored.DefaultInstance)))
                continue;
            json.WritePropertyName(name);
            WriteValue(value, field.FieldType);
        }
        json.WriteEndObject();
    }

    /// <summary>
    /// Null and "" count as the same, because the reader turns a null string into "". Two empty
    /// collections are equal too, while a filled one is always written, even if it matches the
    /// default, since its content is not compared.
    /// </summary>
    private static bool IsSame(object? value, object? defaultValue) =>
        value switch
        {
            null => defaultValue is null or "",
            "" => defaultValue is null or "",
            ICollection { Count: 0 } => defaultValue is ICollection { Count: 0 },
            ValueType or string or StageObject or Type => value.Equals(defaultValue),
            _ => false,
        };

    private void WriteValue(object? value, Type declared)
    {
        // The order of the cases matters. Byte arrays must come before lists, or they would become
        // arrays of numbers, and enums, dates and primitives before ValueType, which would take
        // them apart into fields.
        switch (value)
        {
            case null:
                json.WriteNullValue();
                break;
            case StageObject obj:
                // An object outside the current hierarchy has no id there, so its address is asked
                // for instead.
                json.WriteStringValue(_tree?.Of(obj) ?? addressOf(obj));
                break;
            case Type type:
                json.WriteStringValue(TypeNames.Of(type));
                break;
            case bool flag:
                json.WriteBooleanValue(flag);
                break;
            // JSON has no NaN or infinity, so such values fail this condition and reach the string
            // case below.
            case float number when float.IsFinite(number):
                json.WriteNumberValue(number);
                break;
            case double number when double.IsFinite(number):
                json.WriteNumberValue(number);
                break;
            case DateTime date:
                json.WriteStringValue(date.ToString("O", CultureInfo.InvariantCulture));
                break;
            case string or char or Enum or TimeSpan or float or double or ShaderId:
                json.WriteStringValue(Convert.ToString(value, CultureInfo.InvariantCulture));
                break;
            case byte[] bytes:
                json.WriteBase64StringValue(bytes);
                break;
            case IDictionary map:
                json.WriteStartObject();
                foreach (DictionaryEntry entry in map)
                {
                    // Property names have to be text, so the key 7 becomes "7".
                    json.WritePropertyName(Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!);
                    WriteValue(entry.Value, declared.GetGenericArguments()[1]);
                }
                json.WriteEndObject();
                break;
            case IList list:
                json.WriteStartArray();
                var element = declared.GetElementType() ?? declared.GetGenericArguments()[0];
                foreach (var entry in list)
                    WriteValue(entry, element);
                json.WriteEndArray();
                break;
            case var number when number.GetType().IsPrimitive:
                json.WriteRawValue(Convert.ToString(number, CultureInfo.InvariantCulture)!);
                break;
            case ValueType:
                json.WriteStartArray();
                // Without names the position identifies a field, so default values are written
                // here as well.
                foreach (var field in SerializedFields.Of(value.GetType()))
                    WriteValue(field.GetValue(value), field.FieldType);
                json.WriteEndArray();
                break;
            default:
                WriteRecord(value, declared);
                break;
        }
    }
}
