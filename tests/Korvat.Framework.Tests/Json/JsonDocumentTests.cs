/*
 * Pins down how JSON values behave in memory: lenient reads, conversions, freezing, copying,
 * merging, comparison and the exchange with plain .NET objects. Most tests build a document with
 * JsonParser or an initializer, act on it and compare the result or its ToJson text. Conversions
 * and Comparisons are tables that feed the theories following them, one row per case.
 */
using System.Collections;
using Korvat.Json;

namespace Korvat.Tests;

public class JsonDocumentTests
{
    [Fact]
    public void Chained_reads_of_missing_members_return_the_default()
    {
        var document = JsonParser.ParseObject("""{"a":{"b":"7","c":[1]}}""");

        Assert.Equal(7, document["a"]["b"].AsInt(5));
        Assert.Equal(5, document["a"]["x"]["y"].AsInt(5));
        // A string key on an array reads as a missing member, but an integer index on an object
        // throws, as the last assertion shows.
        Assert.Equal("", document["a"]["c"]["y"].AsString());
        Assert.Same(JArray.Empty, document["a"].AsArray());
        Assert.ThrowsAny<ArgumentException>(() => document["a"][0]);
    }

    /// <summary>
    /// The columns after the value are the expected int, uint, ulong, double and bool, where null
    /// means that the value doesn't convert. Numbers are cut toward zero and clamped to the
    /// target's range: -2.9 gives -2 as int but 0 as uint, and 3e10 gives int.MaxValue. Strings
    /// must have the form of the target type, so "12.0" is a double but not an int.
    /// </summary>
    public static TheoryData<JValue, int?, uint?, ulong?, double?, bool?> Conversions =>
        new()
        {
            { 2.9, 2, 2, 2, 2.9, null },
            { -2.9, -2, 0, 0, -2.9, null },
            { 3e10, int.MaxValue, uint.MaxValue, 30000000000, 3e10, null },
            { double.NaN, 0, 0, 0, double.NaN, null },
            { " 12 ", 12, 12, 12, 12, null },
            { "12.0", null, null, null, 12, null },
            { "1e3", null, null, null, 1000, null },
            { "1,5", null, null, null, null, null },
            { "-1", -1, null, null, -1, null },
            { "TRUE", null, null, null, null, true },
            { "NaN", null, null, null, null, null },
            { "-Infinity", null, null, null, null, null },
            { "yes", null, null, null, null, null },
            { true, null, null, null, null, true },
            { JNull.Null, null, null, null, null, null },
        };

    [Theory]
    [MemberData(nameof(Conversions))]
    public void A_value_converts_only_where_it_fits(JValue value, int? whole, uint? positive, ulong? large, double? number, bool? flag)
    {
        Assert.Equal(whole, value.AsInt());
        Assert.Equal(positive, value.AsUint());
        Assert.Equal(large, value.AsUlong());
        Assert.Equal(number, value.AsDouble());
        Assert.Equal(flag, value.AsBool());
    }

    [Fact]
    public void A_string_converts_to_bool_only_explicitly()
    {
        // Used directly as a condition, a string is false even when it reads "true"; AsBool is
        // what parses the text.
        Assert.False((JValue)"true");
        Assert.True((JValue)true);
        Assert.False((JValue?)null);
        // An empty string counts as no value and yields the default, while a number read as a
        // string yields "".
        Assert.Equal("x", ((JValue)"").AsString("x"));
        Assert.Equal("", ((JValue)3).AsString());
    }

    [Fact]
    public void Frozen_containers_refuse_every_change()
    {
        var members = new JObject { ["a"] = 1 };
        members.Freeze();
        var elements = new JArray { 1 };
        elements.Freeze();

        // Select is lazy, so the changes run only when the assertion below enumerates the
        // messages, in the order of the expected list. The last three entries concern wrong use
        // and not freezing: a key on a non-object, an index on a non-array and a null element.
        var messages = new Action[]
        {
            () => members["b"] = 1,
            () => members.Add("b", 1),
            () => members.Remove("a"),
            members.Clear,
            () => elements.Add(1),
            () => elements.RemoveAt(0),
            () => elements[0] = 2,
            elements.Clear,
            () => JNull.Null["a"] = 1,
            () => members[0] = 1,
            () => new JArray().Add(null!),
        }.Select(change => Assert.Throws<JsonObjectAccessException>(change).Message);

        Assert.Equal(
            [
                "Attempting to set key on readonly object",
                "Attempting to set key on readonly object",
                "Attempting to remove on readonly object",
                "Attempting to clear readonly object",
                "Attempting to add to readonly array",
                "Attempting to remove from readonly array",
                "Attempting to set to readonly array",
                "Attempting to clear a readonly array",
                "Attempting to [] access on a non-object value",
                "Attempting to [] access on a non-array value",
                "Attempting to add null value to array",
            ],
            messages
        );
        // Must follow the enumeration above, since it proves that the refused changes left the
        // object as it was.
        Assert.Equal("""{"a":1}""", members.ToJson());
        // Removing a pair from the shared empty object returns false, where removing a key from a
        // frozen object throws.
        Assert.False(JObject.Empty.Remove(new KeyValuePair<string, JValue>("a", 1)));
    }

    [Fact]
    public void A_deep_copy_shares_no_mutable_state_and_is_not_frozen()
    {
        var original = JsonParser.ParseObject("""{"a":{"b":[1]}}""");
        original.Freeze();

        var deep = new JObject(original, deepCopy: true);
        var shallow = new JObject(original, deepCopy: false);
        // Freezing doesn't reach nested containers, so the inner array still accepts an element.
        // The shallow copy shares that array and shows the 2; the deep copy doesn't.
        original["a"]["b"].AsArray().Add(2);
        // Assigning null stores a JSON null and doesn't remove the key. It also shows that the
        // copy of a frozen object can be changed.
        deep["c"] = null;

        Assert.Equal("""{"a":{"b":[1]},"c":null}""", deep.ToJson());
        Assert.Equal("""{"a":{"b":[1,2]}}""", shallow.ToJson());
    }

    /// <summary>
    /// Without overwriting, only the missing "d" is added. With it, "c" becomes {"x":1} and loses
    /// "y", because nested objects are replaced and not merged.
    /// </summary>
    [Theory]
    [InlineData(false, """{"a":0,"c":{"y":2},"d":4}""")]
    [InlineData(true, """{"a":1,"c":{"x":1},"d":4}""")]
    public void Merging_replaces_members_whole_and_only_when_asked(bool overwrites, string expected)
    {
        var merged = JsonParser.ParseObject("""{"a":0,"c":{"y":2}}""");

        JObject.MergeObjects(merged, JsonParser.ParseObject("""{"a":1,"c":{"x":1},"d":4}"""), overwrites);

        Assert.Equal(expected, merged.ToJson());
    }

    /// <summary>
    /// Member order doesn't matter but element order does. Numbers are equal within a small
    /// tolerance: a difference of 0.0003 passes and 0.0005 doesn't. Against a plain int the
    /// fraction is ignored, so 1.9 equals 1.
    /// </summary>
    public static TheoryData<JValue, object?, bool> Comparisons =>
        new()
        {
            { JsonParser.ParseObject("""{"a":1,"b":2}"""), JsonParser.ParseObject("""{"b":2,"a":1}"""), true },
            { JsonParser.ParseObject("""{"a":1,"b":2}"""), JsonParser.ParseObject("""{"a":1,"c":2}"""), false },
            { JsonParser.ParseArray("[1,2]"), JsonParser.ParseArray("[2,1]"), false },
            { 0.1, new JNumber(0.1003), true },
            { 0.1, new JNumber(0.1005), false },
            { 1.9, 1, true },
            { "a", "a", true },
            { JNull.Null, null, true },
            { 1, new JString("1"), false },
        };

    [Theory]
    [MemberData(nameof(Comparisons))]
    public void Values_are_compared_by_content(JValue value, object? other, bool areEqual) => Assert.Equal(areEqual, value.Equals(other));

    [Fact]
    public void Plain_values_become_documents_and_come_back()
    {
        var plain = new Dictionary<string, object?>
        {
            ["number"] = 3,
            ["list"] = new List<object?> { "a", true, null, 1.5f },
            ["table"] = new Hashtable { [7] = 8L },
            ["day"] = DayOfWeek.Friday,
            ["kind"] = ByteKind.Second,
            ["short"] = (short)1,
        };

        var document = Assert.IsType<JObject>(JValue.FromObject(plain));

        // A short has no conversion here and becomes null. DayOfWeek is written by name, but the
        // byte-based enum as its number.
        Assert.Equal("""{"number":3,"list":["a",true,null,1.5],"table":{"7":8},"day":"Friday","kind":2,"short":null}""", document.ToJson());
        // The way back isn't exact: numbers return as double and keys as strings, so the table
        // entry 7 to 8L comes back as "7" to 8.0.
        var back = (Dictionary<string, object?>)document;
        Assert.Equal(new List<object?> { "a", true, null, 1.5 }, back["list"]);
        Assert.Equal(8.0, Assert.IsType<Hashtable>(((Hashtable)document)["table"])["7"]);
    }

    /// <summary>
    /// The byte base type matters: it sets this enum apart from DayOfWeek, which is based on int.
    /// </summary>
    private enum ByteKind : byte
    {
        Second = 2,
    }
}
