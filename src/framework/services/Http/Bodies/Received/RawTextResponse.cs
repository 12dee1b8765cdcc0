/*
 * Decodes a body as UTF-8 into Text, leaving Data null.
 */
using System.Text;

namespace Korvat.Network;

public sealed class RawTextResponse : HttpResponseContent
{
    public RawTextResponse(byte[] bytes)
        : base(bytes) => Text = Encoding.UTF8.GetString(bytes);
}
