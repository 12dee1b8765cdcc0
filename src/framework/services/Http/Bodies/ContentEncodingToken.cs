/*
 * Names two HTTP content codings: gzip, and identity for an unencoded body.
 */
namespace Korvat.Network;

public static class ContentEncodingToken
{
    public const string GZip = "gzip";
    public const string Identity = "identity";
}
