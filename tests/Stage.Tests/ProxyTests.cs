using System.Net;

namespace Stage.Tests;

public sealed class ProxyTests
{
    [Theory]
    [InlineData("http://127.0.0.1:5000/x", null)]
    [InlineData("http://localhost:5000/x", null)]
    [InlineData("http://example.com/x", "http://proxy:8080/")]
    public void Local_addresses_bypass_the_proxy(string address, string? by) =>
        Assert.Equal(by, new DirectLocalProxy(new WebProxy("http://proxy:8080")).GetProxy(new(address))?.AbsoluteUri);
}
