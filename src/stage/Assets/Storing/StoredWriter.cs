/*
 * Turns objects into JSON that StoredReader can read back, so a change to the format has to be
 * made in both. WriteTree numbers the hierarchy first, then writes a flat array of objects whose
 * parents and references are given as places such as "#3". WriteRecord writes the fields of one
 * component, asset or data object that differ from a fresh instance, and WriteValue picks the JSON
 * form of each value, calling itself or WriteRecord for nested ones.
 */
using System.Collections;
using System.Globalization;
using System.Text.Json;

namespace Stage;

/// <summary>
/// Serializes object hierarchies, assets and data types as JSON, omitting default values. <paramref name="addressOf"/> returns the address
/// of a referenced asset.
/// </summary>
internal sealed class StoredWriter(Utf8JsonWriter json, Func<StageObject, string> addressOf)
{
    public const string Class = "$class";
    /// <summary>
    /// Set only while WriteTree runs; otherwise references to stage objects are written as
    /// addresses.
    /// </summary>
    private TreePlaces? _tree;

    public void WriteTree(SceneObject root)
    {
        _tree = new TreePlaces(root);
        json.WriteStartArray();
        foreach (var thing in _tree.Objects)
        {
            json.WriteStartObject();
            json.WriteString("name", thing.Name);
            // The root is written without a parent even if it has one in the scene, so any subtree
            // can be stored by itself.
            if (thing != root)
                json.WriteString("parent", _tree.Of(thing.Transform.Parent!.SceneObject));
            if (thing.Transform is RectTransform)
                json.WriteBoolean("isLayout", true);
            if (!thing.IsActive)
                json.WriteBoolean("isActive", false);
            if (thing.Layer != 0)
                json.WriteNumber("layer", thing.Layer);
            if (!string.IsNullOrEmpty(thing.Tag))
                json.WriteString("tag", thing.Tag);
            json.WriteStartArray("components");
            // A transform is declared as its own type and so gets no "$class", since "isLayout"
            // already tells the reader which kind to create. Other components are compared with
            // Component, so their class is named.
            foreach (var component in thing.Components)
                WriteRecord(component, typeof(Transform).IsInstanceOfType(component) ? component.GetType() : typeof(Component));
            json.WriteEndArray();
            json.WriteEndObject();
        }
        json.WriteEndArray();
        _tree = null;
    }

    /// <summary>Writes the type name only if it differs from the declared type.</summary>
    public void WriteRecord(object thing, Type declared)
    {
        var type = thing.GetType();
        var stored = StoredClass.Of(type);
        json.WriteStartObject();
        if (type != declared)
            json.WriteString(Class, ClassNames.Of(type));
        foreach (var (name, field) in stored.Members)
        {
            var value = field.GetValue(thing);
            if (IsSame(value, field.GetValue(stored.Fresh)))
                continue;
            json.WritePropertyName(name);
            WriteValue(value, field.FieldType);
        }
        json.WriteEndObject();
    }

    /// <summary>
    /// Null and "" count as equal because the reader turns null strings into empty ones. Two empty
    /// collections are equal too, but an empty list against a null default is written as []. Filled
    /// collections and data objects are not compared by content, so they are written even if they
    /// match the default.
    /// </summary>
    private static bool IsSame(object? value, object? fresh) =>
        value switch
        {
            null => fresh is null or "",
            "" => fresh is null or "",
            ICollection { Count: 0 } => fresh is ICollection { Count: 0 },
            ValueType or string or StageObject or Type => value.Equals(fresh),
            _ => false,
        };

    private void WriteValue(object? value, Type declared)
    {
        // The order of the cases matters: DateTime, TimeSpan and enums are also value types, and
        // byte[] is also an IList, so each must be caught before the general case.
        switch (value)
        {
            case null:
                json.WriteNullValue();
                break;
            case StageObject thing:
                json.WriteStringValue(_tree?.Of(thing) ?? addressOf(thing));
                break;
            case Type type:
                json.WriteStringValue(ClassNames.Of(type));
                break;
            case bool flag:
                json.WriteBooleanValue(flag);
                break;
            // JSON has no numbers for NaN and infinity, so those fall through to the text case
            // below, and the reader parses them back from text.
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
                    json.WritePropertyName(Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!);
                    WriteValue(entry.Value, declared.GetGenericArguments()[1]);
                }
                json.WriteEndObject();
                break;
            case IList list:
                json.WriteStartArray();
                // Entries are written against the element type of the declared list, so an entry
                // of a derived class gets its "$class".
                var element = declared.GetElementType() ?? declared.GetGenericArguments()[0];
                foreach (var entry in list)
                    WriteValue(entry, element);
                json.WriteEndArray();
                break;
            case var number when number.GetType().IsPrimitive:
                json.WriteRawValue(Convert.ToString(number, CultureInfo.InvariantCulture)!);
                break;
            // Other structs become an array of field values without names, and no default is left
            // out, because the reader matches them by position.
            case ValueType:
                json.WriteStartArray();
                foreach (var field in StoredFields.Of(value.GetType()))
                    WriteValue(field.GetValue(value), field.FieldType);
                json.WriteEndArray();
                break;
            default:
                WriteRecord(value, declared);
                break;
        }
    }
}
