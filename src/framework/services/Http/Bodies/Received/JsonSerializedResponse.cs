/*
 * Reads a binary JSON body into Data on construction; Text stays null, as there is no textual
 * form.
 */
using Korvat.Json;

namespace Korvat.Network;

public sealed class JsonSerializedResponse : HttpResponseContent
{
    public JsonSerializedResponse(byte[] bytes)
        : base(bytes) => Data = JObject.Deserialize(new BinaryReader(new MemoryStream(bytes)));
}
