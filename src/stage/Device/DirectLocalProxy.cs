using System.Net;

namespace Stage;

/// <summary>Wraps the system proxy and bypasses it for loopback addresses, which it cannot reach.</summary>
internal sealed class DirectLocalProxy(IWebProxy proxy) : IWebProxy
{
    public ICredentials? Credentials
    {
        get => proxy.Credentials;
        set => proxy.Credentials = value;
    }

    public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : proxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || proxy.IsBypassed(host);
}
