/*
 * Replaces the text encoding of JsonContent with a binary one, while adding and storing values
 * stays with the base class. Bytes serializes the current value anew on each read.
 */
using Korvat.Json;

namespace Korvat.Network;

/// <summary>A request body in the binary JSON format.</summary>
public sealed class SerializedJsonContent : JsonContent
{
    public SerializedJsonContent() { }

    public SerializedJsonContent(JValue value)
        : base(value) { }

    public override byte[] Bytes
    {
        get
        {
            using var bytes = new MemoryStream();
            using var writer = new BinaryWriter(bytes);
            Value.Serialize(writer);
            // Pushes out whatever the writer still holds, so that ToArray sees all of it.
            writer.Flush();
            return bytes.ToArray();
        }
    }

    public override HttpContentType ContentType => HttpContentType.JsonSerialized;

    /// <summary>
    /// The base constructor makes the deep copy; a body without a value throws here.
    /// </summary>
    public override IHttpContent Clone() => new SerializedJsonContent(Value);
}
