/*
 * Keeps a body as bytes alone, leaving Data and Text null.
 */
namespace Korvat.Network;

public sealed class OctetBinaryResponse(byte[] bytes) : HttpResponseContent(bytes);
