/*
 * Covers what is sent and read as an HTTP body, without any network. Content types are mapped to
 * MIME types and back, the JSON, serialized JSON and form contents are filled and turned into
 * bytes, and HttpContentBuilder picks the response class that reads bytes back by their content
 * type. The last test covers the compression helpers, including damaged input.
 */
using System.Text;
using Korvat.Json;
using Korvat.Network;
using Korvat.Utils;

namespace Korvat.Tests;

public sealed class HttpBodyTests
{
    /// <summary>
    /// The comparison is case-sensitive, and parameters after the type are ignored. The serialized
    /// type must not be mistaken for plain JSON, although its header starts with the same text.
    /// </summary>
    [Theory]
    [InlineData("application/json", HttpContentType.Json)]
    [InlineData("application/json; charset=utf-8", HttpContentType.Json)]
    [InlineData("application/json_serialized", HttpContentType.JsonSerialized)]
    [InlineData("application/octet-stream", HttpContentType.OctetBinary)]
    [InlineData("APPLICATION/JSON", HttpContentType.None)]
    [InlineData("", HttpContentType.None)]
    [InlineData(null, HttpContentType.None)]
    public void A_content_type_is_read_from_the_beginning_of_its_header(string? header, HttpContentType type) =>
        Assert.Equal(type, HttpContentTypeExtension.FromStringValue(header));

    [Fact]
    public void Every_content_type_but_none_has_a_unique_mime_type()
    {
        // Enum.GetValues sorts by value, so Skip(1) leaves out None as long as None is the lowest.
        // A new member without a MIME type of its own fails here.
        foreach (var type in Enum.GetValues<HttpContentType>().Skip(1))
            Assert.Equal(type, HttpContentTypeExtension.FromStringValue(type.StringValue()));
        Assert.Throws<NotImplementedException>(() => HttpContentType.None.StringValue());
    }

    [Fact]
    public void A_json_body_takes_parameters_behind_its_own_members_and_copies_without_sharing()
    {
        var source = JsonParser.ParseObject("""{"b":1E+15,"a":[1]}""");
        var body = new JsonContent(source);
        // The body took a copy of its source, so this 2 must not show up in the output.
        source["a"].AsArray().Add(2);
        body.Add("c", "text");
        body.Add("d", null);
        // A key that is already present is rejected instead of overwritten, whether it came from
        // the source or from an earlier Add.
        Assert.Throws<ArgumentException>(() => body.Add("a", 1));

        var copy = (JsonContent)body.Clone();
        copy.Add("e", 5u);

        // The "e" added to the copy is missing here, and 1E+15 keeps its notation rather than
        // being written out in digits.
        Assert.Equal("""{"b":1E+15,"a":[1],"c":"text","d":null}""", Encoding.UTF8.GetString(body.Bytes));
        Assert.Equal("""{"b":1E+15,"a":[1],"c":"text","d":null,"e":5}""", Encoding.UTF8.GetString(copy.Bytes));
    }

    [Fact]
    public void A_json_body_is_an_object_or_an_array_by_what_is_added_first()
    {
        var array = new JsonContent();
        // Before anything is added there is neither an object nor an array, so there are no bytes
        // to give.
        Assert.Throws<InvalidOperationException>(() => array.Bytes);
        // A value without a name makes the content an array; the named value that follows does not
        // fit and is dropped without an exception.
        array.Add(1);
        array.Add("ignored", 2);
        Assert.Equal("[1]", array.Content!.ToJson());

        // Replaces the array by an object, and the rule turns round: the unnamed 3 is dropped and
        // the named 2 is added.
        array.SetJsonContent("""{"a":1}""");
        array.Add(3);
        array.Add("b", 2);
        Assert.Equal("""{"a":1,"b":2}""", array.Content!.ToJson());
    }

    [Fact]
    public void A_serialized_body_is_read_back_by_its_response()
    {
        var body = new SerializedJsonContent(JsonParser.ParseObject("""{"id":"text","list":[true,0.1]}""")).Clone();

        // Uses the content type of the clone, so the test also shows that Clone keeps the type.
        var response = new HttpContentBuilder(body.ContentType, body.Bytes).Build();

        Assert.IsType<JsonSerializedResponse>(response);
        Assert.Equal("""{"id":"text","list":[true,0.1]}""", response.Data!.ToJson());
    }

    [Fact]
    public void A_form_encodes_its_fields()
    {
        var form = new WWWFormUrlEncodedContent();
        form.Add("a", "1 & 2");
        form.Add("b", "ä~*-");

        // A space becomes "+", and "ä" is escaped as its two UTF-8 bytes. "~" is escaped while "*"
        // and "-" are not, which differs from Uri.EscapeDataString.
        Assert.Equal("a=1+%26+2&b=%C3%A4%7E*-", Encoding.UTF8.GetString(form.Clone().Bytes));
    }

    [Fact]
    public void Compression_round_trips_and_corrupt_data_is_rejected()
    {
        var compressed = CompressionUtils.CompressUTF8("Grüße");

        Assert.Empty(CompressionUtils.DeCompressBytes(CompressionUtils.CompressBytes([])));
        Assert.Equal("Grüße", CompressionUtils.DeCompressUTF8(compressed));
        Assert.Equal("decompress error", Assert.Throws<InvalidDataException>(() => CompressionUtils.DeCompressBytes([1, 2, 3])).Message);
        // The first ten bytes hold no more than the gzip header. Such a cut has to throw, not
        // return an empty or partial result.
        Assert.Throws<InvalidDataException>(() => CompressionUtils.DeCompressBytes(compressed[..10]));
    }
}
