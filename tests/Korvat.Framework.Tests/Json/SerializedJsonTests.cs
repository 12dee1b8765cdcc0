/*
 * Pins down the binary form of JSON objects, byte by byte and by round trip. Write and Read wrap
 * Serialize and Deserialize around a memory stream, and the tests compare bytes, documents or
 * exceptions.
 */
using Korvat.Json;

namespace Korvat.Tests;

public class SerializedJsonTests
{
    [Fact]
    public void A_document_has_this_exact_form()
    {
        var document = JsonParser.ParseObject("""{"a":1,"b":[true,null]}""");

        // The final two bytes are the frozen marks of the inner array and then of the object; the
        // empty object below is frozen and so ends in 1.
        Assert.Equal("02000000" + "016103000000000000F03F" + "01620002000000" + "040105" + "0000", Convert.ToHexString(Write(document)));
        Assert.Equal(document, Read(Write(document)));
        Assert.Equal([0, 0, 0, 0, 1], Write(JObject.Empty));
    }

    [Fact]
    public void Numbers_keep_their_digits_and_containers_their_frozen_mark()
    {
        // Math.PI needs the full precision of a double, which the text form would round.
        var frozen = new JArray { Math.PI };
        frozen.Freeze();

        var read = Read(Write(new() { ["list"] = frozen, [new string('k', 200)] = "ü" }));

        Assert.Equal(Math.PI, read["list"][0].AsDouble());
        Assert.True(read["list"].AsArray().IsReadOnly);
        Assert.False(read.IsReadOnly);
        Assert.Equal("ü", read[new string('k', 200)].AsString());
    }

    /// <summary>
    /// The text parser, by contrast, throws on a duplicate key.
    /// </summary>
    [Theory]
    [InlineData("020000000161040101610400" + "00", """{"a":false}""")] // the last duplicate key wins
    [InlineData("02000000" + "016107" + "01620400" + "00", """{"b":false}""")] // an unknown type is dropped
    [InlineData("FFFFFFFF" + "00", "{}")]
    public void Odd_documents_are_read_leniently(string hex, string expected) =>
        Assert.Equal(expected, Read(Convert.FromHexString(hex)).ToJson());

    [Fact]
    public void A_truncated_document_is_rejected()
    {
        var bytes = Write(JsonParser.ParseObject("""{"a":"text","b":[1]}"""));

        // Tries every proper prefix, from no bytes at all up to just the final frozen mark
        // missing.
        for (var length = 0; length < bytes.Length; length++)
            Assert.Throws<EndOfStreamException>(() => Read(bytes[..length]));
    }

    private static byte[] Write(JObject document)
    {
        var stream = new MemoryStream();
        document.Serialize(new(stream));
        return stream.ToArray();
    }

    private static JObject Read(byte[] bytes) => JObject.Deserialize(new(new MemoryStream(bytes)));
}
