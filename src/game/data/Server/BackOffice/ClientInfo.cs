/*
 * Pairs the build number of a client with its platform.
 */
using Korvat.Core;

namespace Talvo.Model;

public class ClientInfo
{
    public string BuildNumber { get; set; } = "";
    public Platform Platform { get; set; }
}
