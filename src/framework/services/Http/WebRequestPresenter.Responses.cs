/*
 * Reads a whole response body and decodes it into an HttpResponseContent. Exchange passes the
 * bytes from the first method to the second, with the type the caller asked for or, failing that,
 * the one in the response header. An exception from either step leaves the response status at 0,
 * because Exchange sets it only after both have succeeded.
 */
using System.Text;
using Korvat.Json;
using Korvat.Network;
using Korvat.Utils;

namespace Korvat.Client.Network;

/// <content>Decompresses and decodes response bodies.</content>
public sealed partial class WebRequestPresenter
{
    private static async Task<byte[]> GetRawDataFromResponseStream(HttpResponseMessage message, CancellationToken cancellation)
    {
        var bytes = await message.Content.ReadAsByteArrayAsync(cancellation);
        // The HttpClient is not set up to decompress, so it happens here. The header is compared
        // as a whole, so a list of several encodings does not match and the bytes pass through
        // unchanged.
        var isCompressed = message.Content.Headers.ContentEncoding.ToString() == ContentEncodingToken.GZip;
        return isCompressed ? CompressionUtils.DeCompressBytes(bytes) : bytes;
    }

    private static HttpResponseContent ProcessResponse(byte[] bytes, HttpContentType type)
    {
        var content = new HttpResponseContent();
        // An empty body is not parsed: Data stays JSON null, and Text and Bytes stay null.
        if (bytes.Length == 0)
        {
            log.Debug("The server returned an empty body");
            return content;
        }
        switch (type)
        {
            case HttpContentType.Json:
                content.Text = Encoding.UTF8.GetString(bytes);
                content.Data = JsonParser.ParseValue(content.Text);
                log.Debug("Response: {0}", new MaskedText(content.Data.ToJson));
                break;
            // The binary form fills only Data; Text stays null, unlike for Json.
            case HttpContentType.JsonSerialized:
                content.Data = JObject.Deserialize(new BinaryReader(new MemoryStream(bytes)));
                log.Debug("Response: {0}", new MaskedText(content.Data.ToJson));
                break;
            case HttpContentType.None:
            case HttpContentType.RawText:
            case HttpContentType.PlainText:
            case HttpContentType.TextHtml:
                content.Text = Encoding.UTF8.GetString(bytes);
                log.Debug("Response: {0}", new MaskedText(() => content.Text));
                break;
            case HttpContentType.OctetBinary:
                content.Bytes = bytes;
                log.Debug("{0} byte downloaded", bytes.Length);
                break;
        }
        return content;
    }
}
