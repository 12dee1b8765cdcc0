/*
 * Fixes the text format that JsonParser accepts and ToJson writes, including the places where it
 * departs from standard JSON. Valid and odd inputs are compared by their compact output, malformed
 * ones by their exact message. Further tests cover nesting depth, escaping, and how far the parser
 * reads into a reader or stream.
 */
using System.Text;
using Korvat.Json;

namespace Korvat.Tests;

public class JsonTextTests
{
    /// <summary>
    /// Control characters such as NUL count as white space, and text after the first value is
    /// ignored. Leading zeros and a bare trailing point are accepted. Output rounds, so
    /// 0.30000000000000004 is written as 0.3. Empty input gives an empty object, though ParseObject
    /// refuses blank input below.
    /// </summary>
    [Theory]
    [InlineData("""{"a":[1,2.5,true,null,"x"]}""", """{"a":[1,2.5,true,null,"x"]}""")]
    [InlineData("[7, 007 ,-0,1.5e3,1.,[ ] , { }]", "[7,7,0,1500,1,[],{}]")]
    [InlineData("\u0000[1,\u0085\t2]and what follows", "[1,2]")]
    [InlineData("[1E+15,5E-05,-2E-07]", "[1E+15,5E-05,-2E-07]")]
    [InlineData("[0.30000000000000004,0.0001,0.00001,1000000000000000]", "[0.3,0.0001,1E-05,1E+15]")]
    [InlineData("truex", "true")]
    [InlineData("", "{}")]
    public void Text_is_read_and_written_in_compact_form(string text, string expected) =>
        Assert.Equal(expected, JsonParser.ParseValue(text).ToJson());

    [Theory]
    [InlineData("""\u0041\u00e9\/""", "Aé/")]
    [InlineData("\\\"a\\\\b\\\"", "\"a\\b\"")]
    [InlineData("""\q\'x""", "x")]
    [InlineData("a\tb\nc", "a\tb\nc")]
    [InlineData("""\ud83d\ude00""", "😀")]
    public void Escapes_in_strings_are_decoded(string escaped, string expected) =>
        Assert.Equal(expected, JsonParser.ParseValue($"\"{escaped}\"").AsString());

    /// <summary>
    /// Some messages name a later symptom and not the cause. An unterminated string runs to the end
    /// of the input, so the complaint is about the missing ',' or '}'. After 1 a missing comma
    /// spoils the number itself, while after true it is reported as a missing comma. Also, 1e5 is
    /// refused although 1.5e3 and 1E+15 are read above, and 9223372036854775808 is one more than a
    /// long can hold.
    /// </summary>
    [Theory]
    [InlineData("   ", "Expected '{' for start of object, instead EOF")]
    [InlineData("[1]", "Expected '{' for start of object, instead found [")]
    [InlineData("\uFEFF{}", "Expected '{' for start of object, instead found \uFEFF")]
    [InlineData("{", "Expected '}' or '\"' for start of key, instead EOF")]
    [InlineData("{\"a\":1,", "Expected '\"' for start of key, instead EOF")]
    [InlineData("{\"a\":1,}", "Expected '\"' for start of key, instead found }")]
    [InlineData("{\"a\"", "Expected ':', instead EOF")]
    [InlineData("{\"a\" 1}", "Expected ':', instead found 1")]
    [InlineData("{\"a\":", "Expected start of value type, instead EOF")]
    [InlineData("{\"a\":1", "Expected either ',' or '}', instead EOF")]
    [InlineData("{\"a\":\"cut", "Expected either ',' or '}', instead EOF")]
    [InlineData("{\"a\":true \"b\":2}", "Expected ',', instead found \"")]
    [InlineData("{\"a\":1 \"b\":2}", "Could not parse number")]
    [InlineData("{\"a\":tru}", "Expected 'e', instead found }")]
    [InlineData("{\"a\":nul", "Expected 'l', instead EOF")]
    [InlineData("{\"a\":[", "Expected ']' or value, instead EOF")]
    [InlineData("{\"a\":[1", "Expected either ',' or ']', instead EOF")]
    [InlineData("{\"a\":[1,]}", "Expecting digit or -, instead found ]")]
    [InlineData("{\"a\":.5}", "Expecting digit or -, instead found .")]
    [InlineData("{\"a\":1e5}", "Could not parse number")]
    [InlineData("{\"a\":1E5}", "Could not parse number")]
    [InlineData("{\"a\":0x10}", "Could not parse number")]
    [InlineData("{\"a\":1.2.3}", "Could not parse number")]
    [InlineData("{\"a\":-}", "Could not parse number")]
    [InlineData("{\"a\":9223372036854775808}", "Could not parse number")]
    public void Malformed_json_throws_with_a_specific_message(string text, string message) =>
        Assert.Equal(message, Assert.Throws<JsonParseException>(() => JsonParser.ParseObject(text)).Message);

    [Fact]
    public void A_repeated_key_and_a_broken_code_unit_are_refused()
    {
        // These two errors are not JsonParseException, so a caller that catches only that type
        // would miss them.
        Assert.Throws<ArgumentException>(() => JsonParser.ParseObject("""{"a":1,"a":2}"""));
        Assert.Throws<FormatException>(() =>
            JsonParser.ParseValue(
                """
                "\uZZZZ"
                """
            )
        );
    }

    /// <summary>
    /// A stack overflow can't be caught in .NET, so unlimited recursion would take the whole test
    /// run down.
    /// </summary>
    [Fact]
    public void A_deeply_nested_document_is_refused_instead_of_ending_the_process()
    {
        var text = new string('[', 100_000);
        // Six bytes make up one level of the binary form, repeated without ever closing a level.
        var bytes = Enumerable.Repeat(new byte[] { 1, 0, 0, 0, 0, 1 }, 100_000).SelectMany(level => level).ToArray();

        Assert.Throws<JsonParseException>(() => JsonParser.ParseArray(text));
        Assert.Throws<JsonParseException>(() => JsonParser.ParseObject(string.Concat(Enumerable.Repeat("{\"a\":", 100_000))));
        Assert.Throws<JsonParseException>(() => JObject.Deserialize(new(new MemoryStream(bytes))));
        // Nesting of 200 must still work: 200 opening and 200 closing brackets are 400 characters,
        // and half of that is 200.
        Assert.Equal(200, JsonParser.ParseArray(new string('[', 200) + new string(']', 200)).ToJson().Length / 2);
    }

    [Theory]
    [InlineData("say \"hello\"\r\nc:\\temp\ttab")]
    [InlineData("ends with \\")]
    [InlineData("\"")]
    public void Special_characters_round_trip_in_keys_and_strings(string text)
    {
        var document = new JObject { [text] = text };

        Assert.Equal(document, JsonParser.ParseObject(document.ToJson()));
    }

    /// <summary>
    /// Several values can be read from one reader only if the parser consumes nothing beyond the
    /// closing bracket. The space before "rest" must therefore survive.
    /// </summary>
    [Fact]
    public void The_reader_stops_right_after_the_parsed_value()
    {
        var reader = new StringReader("""{"a":1} [2] rest""");

        Assert.Equal(1, JsonParser.ParseObject(reader)["a"].AsInt());
        Assert.Equal(2, JsonParser.ParseArray(reader)[0].AsInt());
        Assert.Equal(" rest", reader.ReadToEnd());
    }

    [Fact]
    public void A_stream_may_begin_with_a_byte_order_mark_and_stays_open()
    {
        // The mark is skipped only for streams; in a string it is refused, as the malformed cases
        // show.
        var stream = new MemoryStream([.. Encoding.UTF8.Preamble, .. "{\"ä\":1}"u8]);

        Assert.Equal(1, JsonParser.ParseObject(stream)["ä"].AsInt());
        Assert.True(stream.CanRead);
    }

    [Fact]
    public void ToString_is_safe_as_a_format_string()
    {
        var document = new JObject { ["a"] = "{x}" };

        // ToString doubles the braces, so string.Format turns the result back into the plain JSON.
        Assert.Equal("""{{"a":"{{x}}"}}""", document.ToString());
        Assert.Equal(document.ToJson(), string.Format(document.ToString()));
    }
}
