/*
 * Maps string keys to JSON values in a dictionary that can be frozen against changes. Reading a
 * missing key yields JNull.Null, which lets lookups through JValue be chained. The mutators call
 * ThrowIfFrozen before they change the dictionary, and null values are stored as JNull.Null. Text
 * and binary output walk the members recursively, BinaryJsonReader reads the binary form back, and
 * JsonToClrConverter produces plain collections.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Korvat.Json;

/// <summary>A JSON object; members keep their insertion order.</summary>
public sealed class JObject : JValue, IReadOnlyCollection<KeyValuePair<string, JValue>>
{
    private readonly Dictionary<string, JValue> _values;
    private bool _frozen;

    public JObject() => _values = [];

    /// <summary>
    /// Null copies as an empty object. A shallow copy shares the children with the source, and
    /// either kind of copy starts unfrozen even when the source is frozen.
    /// </summary>
    public JObject(JObject? other, bool deepCopy)
        : this()
    {
        foreach (var (key, value) in other ?? Empty)
            _values.Add(key, deepCopy ? value.DeepCopy() : value);
    }

    public JObject(Dictionary<string, JValue>? values)
        : this()
    {
        foreach (var (key, value) in values ?? [])
            _values.Add(key, value ?? JNull.Null);
    }

    /// <summary>Converts each key to a string and each value as <see cref="JValue.FromObject"/> does.</summary>
    public JObject(IDictionary? values)
        : this()
    {
        // Different keys can have the same text, such as the number 1 and the string "1". The
        // indexer lets the last one win, where Add would throw.
        foreach (DictionaryEntry entry in values ?? new Hashtable())
            this[entry.Key.ToString()!] = FromObject(entry.Value);
    }

    /// <summary>The shared, read-only empty object.</summary>
    public static JObject Empty { get; } = new() { _frozen = true };

    public override JValueType ValueType => JValueType.Object;

    public int Count => _values.Count;

    public bool IsReadOnly => _frozen;

    public ICollection<string> Keys => _values.Keys;

    public ICollection<JValue> Values => _values.Values;

    [AllowNull]
    public override JValue this[string key]
    {
        // A missing key and a stored JSON null look the same here; ContainsKey or TryGetValue
        // tells them apart.
        get => _values.GetValueOrDefault(key, JNull.Null);
        set
        {
            ThrowIfFrozen("Attempting to set key on readonly object");
            _values[key] = value ?? JNull.Null;
        }
    }

    /// <summary>Makes this object read-only; its children stay mutable.</summary>
    public void Freeze() => _frozen = true;

    /// <summary>
    /// Throws ArgumentException when the key already exists, whereas the indexer overwrites it.
    /// </summary>
    public void Add(string key, JValue? value)
    {
        ThrowIfFrozen("Attempting to set key on readonly object");
        _values.Add(key, value ?? JNull.Null);
    }

    public void Add(KeyValuePair<string, JValue> item) => Add(item.Key, item.Value);

    public bool Remove(string key)
    {
        ThrowIfFrozen("Attempting to remove on readonly object");
        return _values.Remove(key);
    }

    /// <summary>
    /// Needs both key and value to match. The frozen check is reached after a match, so a frozen
    /// object returns false for a pair it does not hold.
    /// </summary>
    public bool Remove(KeyValuePair<string, JValue> item) => Contains(item) && Remove(item.Key);

    public void Clear()
    {
        ThrowIfFrozen("Attempting to clear readonly object");
        _values.Clear();
    }

    public bool Contains(KeyValuePair<string, JValue> item) => TryGetValue(item.Key, out var value) && value.Equals(item.Value);

    public bool ContainsKey(string key) => _values.ContainsKey(key);

    public bool TryGetValue(string? key, [MaybeNullWhen(false)] out JValue value)
    {
        // The out parameter must be set here because a null key returns false before the
        // dictionary lookup, which would throw on null.
        value = null;
        return key is not null && _values.TryGetValue(key, out value);
    }

    public void CopyTo(KeyValuePair<string, JValue>[] array, int arrayIndex) => throw new NotImplementedException("nope");

    public Dictionary<string, JValue>.Enumerator GetEnumerator() => _values.GetEnumerator();

    IEnumerator<KeyValuePair<string, JValue>> IEnumerable<KeyValuePair<string, JValue>>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Shallow merge: copies the members of one object into another by reference. Nested objects are replaced, not merged.
    /// </summary>
    public static JObject MergeObjects(JObject hayStack, JObject needles, bool overwriteExistingKeys)
    {
        // Changes hayStack itself and returns it. Merging {a:2, b:3} into {a:1} gives {a:2, b:3}
        // with overwriting and {a:1, b:3} without. A frozen hayStack throws at the first member
        // that has to be written.
        foreach (var (key, value) in needles)
            if (overwriteExistingKeys || !hayStack.ContainsKey(key))
                hayStack[key] = value;
        return hayStack;
    }

    public override JObject AsObject() => this;

    internal override JValue DeepCopy() => new JObject(this, deepCopy: true);

    /// <summary>
    /// The outermost container counts as depth 1. The reader must stand at the member count, after
    /// any type byte.
    /// </summary>
    public static JObject Deserialize(BinaryReader reader) => BinaryJsonReader.ReadObject(reader, depth: 1);

    /// <summary>
    /// The order of count, key, type byte, payload and frozen flag is the one
    /// BinaryJsonReader.ReadObject relies on, so change both together.
    /// </summary>
    public override void Serialize(BinaryWriter writer)
    {
        writer.Write(Count);
        foreach (var (key, value) in _values)
        {
            writer.Write(key);
            writer.Write((byte)value.ValueType);
            value.Serialize(writer);
        }
        writer.Write(_frozen);
    }

    public override void ToJson(StringBuilder builder)
    {
        // The first separator is the opening brace and later ones are commas, so no test for the
        // first member is needed.
        var separator = '{';
        foreach (var (key, value) in _values)
        {
            builder.Append(separator);
            JString.Write(key, builder);
            builder.Append(':');
            value.ToJson(builder);
            separator = ',';
        }
        // With no members the loop has not written the opening brace, so both braces are added
        // here.
        builder.Append(Count == 0 ? "{}" : "}");
    }

    /// <summary>Returns the JSON with doubled braces, so that it is safe to use as a format string.</summary>
    public override string ToString() => ToJson().Replace("{", "{{").Replace("}", "}}");

    public override bool Equals(object? other)
    {
        if (other is not JObject that || that.Count != Count)
            return false;
        // The counts are already known to match, so finding each member of the other object here
        // proves that the key sets are the same. Order and the frozen flag play no part.
        foreach (var (key, value) in that._values)
            if (!_values.TryGetValue(key, out var own) || !own.Equals(value))
                return false;
        return true;
    }

    public override int GetHashCode() => _values.GetHashCode();

    /// <summary>
    /// Copies the dictionary, so adding to the result leaves this object alone, though the values
    /// are shared. Null gives an empty dictionary.
    /// </summary>
    public static explicit operator Dictionary<string, JValue>(JObject? value) => new(value?._values ?? []);

    public static explicit operator Dictionary<string, object?>(JObject? value) => JsonToClrConverter.ToDictionary(value);

    public static explicit operator Hashtable(JObject? value) => JsonToClrConverter.ToHashtable(value);

    private void ThrowIfFrozen(string message)
    {
        if (_frozen)
            throw new JsonObjectAccessException(message);
    }
}
