/*
 * Holds an ordered list of JSON values that can be frozen against changes. The mutators call
 * ThrowIfFrozen before they touch the list. Null is not stored: the constructors and the indexer
 * turn it into JNull.Null, while Insert rejects it. Text and binary output walk the list through
 * the elements' own methods, and Deserialize hands over to BinaryJsonReader.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Korvat.Json;

public sealed class JArray : JValue, IReadOnlyList<JValue>
{
    private readonly List<JValue> _values;
    /// <summary>
    /// No member clears this flag, so freezing lasts for the life of the instance.
    /// </summary>
    private bool _frozen;

    public JArray() => _values = [];

    /// <summary>
    /// Null copies as an empty array. A shallow copy shares the elements, so a change inside a
    /// nested container shows in both arrays.
    /// </summary>
    public JArray(JArray? other, bool deepCopy) =>
        _values = [.. (other ?? Empty)._values.Select(value => deepCopy ? value.DeepCopy() : value)];

    public JArray(IEnumerable<JValue?>? values) => _values = [.. (values ?? []).Select(value => value ?? JNull.Null)];

    /// <summary>Converts each element as <see cref="JValue.FromObject"/> does.</summary>
    public JArray(IEnumerable? values) => _values = [.. (values ?? Array.Empty<object>()).Cast<object?>().Select(FromObject)];

    /// <summary>The shared, read-only empty array.</summary>
    public static JArray Empty { get; } = new() { _frozen = true };

    public override JValueType ValueType => JValueType.Array;

    public int Count => _values.Count;

    public bool IsReadOnly => _frozen;

    [AllowNull]
    public override JValue this[int index]
    {
        // Throws ArgumentOutOfRangeException for an index outside 0 to Count - 1, whereas a
        // missing key in a JObject yields JNull.Null.
        get => _values[index];
        set
        {
            ThrowIfFrozen("Attempting to set to readonly array");
            _values[index] = value ?? JNull.Null;
        }
    }

    /// <summary>Makes this array read-only; its elements stay mutable.</summary>
    public void Freeze() => _frozen = true;

    /// <summary>
    /// Inserting at Count appends, which leaves the frozen and null checks to Insert.
    /// </summary>
    public void Add(JValue value) => Insert(Count, value);

    public void Insert(int index, JValue value)
    {
        ThrowIfFrozen("Attempting to add to readonly array");
        if (value is null)
            throw new JsonObjectAccessException("Attempting to add null value to array");
        _values.Insert(index, value);
    }

    /// <summary>
    /// Uses the elements' own Equals, so numbers match within a tolerance and a null argument finds
    /// the first JNull. Returns -1 when nothing matches.
    /// </summary>
    public int IndexOf(JValue value) => _values.FindIndex(element => element.Equals(value));

    public bool Contains(JValue value) => IndexOf(value) >= 0;

    /// <summary>
    /// Removes the first equal element and leaves later duplicates in place.
    /// </summary>
    public bool Remove(JValue value)
    {
        ThrowIfFrozen("Attempting to remove from readonly array");
        var index = IndexOf(value);
        if (index >= 0)
            _values.RemoveAt(index);
        return index >= 0;
    }

    public void RemoveAt(int index)
    {
        ThrowIfFrozen("Attempting to remove from readonly array");
        _values.RemoveAt(index);
    }

    public void Clear()
    {
        ThrowIfFrozen("Attempting to clear a readonly array");
        _values.Clear();
    }

    public void CopyTo(JValue[] array, int arrayIndex)
    {
        ThrowIfFrozen("Attempting to copy to a readonly array");
        _values.CopyTo(array, arrayIndex);
    }

    public List<JValue>.Enumerator GetEnumerator() => _values.GetEnumerator();

    IEnumerator<JValue> IEnumerable<JValue>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override JArray AsArray() => this;

    internal override JValue DeepCopy() => new JArray(this, deepCopy: true);

    /// <summary>
    /// The outermost container counts as depth 1. The reader must stand at the element count, after
    /// any type byte.
    /// </summary>
    public static JArray Deserialize(BinaryReader reader) => BinaryJsonReader.ReadArray(reader, depth: 1);

    /// <summary>
    /// Writes the layout that BinaryJsonReader.ReadArray expects. An unfrozen [true] becomes the
    /// count 1 in four bytes, type byte 4, value byte 1 and frozen byte 0.
    /// </summary>
    public override void Serialize(BinaryWriter writer)
    {
        writer.Write(Count);
        foreach (var value in _values)
        {
            writer.Write((byte)value.ValueType);
            value.Serialize(writer);
        }
        writer.Write(_frozen);
    }

    public override void ToJson(StringBuilder builder)
    {
        builder.Append('[');
        for (var i = 0; i < Count; i++)
        {
            if (i > 0)
                builder.Append(',');
            _values[i].ToJson(builder);
        }
        builder.Append(']');
    }

    /// <summary>Returns the JSON with doubled braces, so that it is safe to use as a format string.</summary>
    public override string ToString() => ToJson().Replace("{", "{{").Replace("}", "}}");

    /// <summary>
    /// Order matters, but the frozen flag does not.
    /// </summary>
    public override bool Equals(object? other) => other is JArray that && _values.SequenceEqual(that._values);

    public override int GetHashCode() => _values.GetHashCode();

    /// <summary>
    /// Builds a new list, so adding to it leaves the array alone, though the elements are shared.
    /// Null gives an empty list.
    /// </summary>
    public static explicit operator List<JValue>(JArray? value) => [.. value?._values ?? []];

    public static explicit operator List<object?>(JArray? value) => JsonToClrConverter.ToList(value);

    public static explicit operator ArrayList(JArray? value) => JsonToClrConverter.ToArrayList(value);

    private void ThrowIfFrozen(string message)
    {
        if (_frozen)
            throw new JsonObjectAccessException(message);
    }
}
