/*
 * Decodes a JSON body on construction, keeping the bytes, their UTF-8 text and the value parsed
 * from that text.
 */
using System.Text;
using Korvat.Json;

namespace Korvat.Network;

public sealed class JsonResponse : HttpResponseContent
{
    public JsonResponse(byte[] bytes)
        : base(bytes)
    {
        Text = Encoding.UTF8.GetString(bytes);
        Data = JsonParser.ParseValue(Text);
    }
}
