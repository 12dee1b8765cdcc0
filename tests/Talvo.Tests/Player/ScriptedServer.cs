using System.Net;
using System.Text;
using Korvat.Client.Network;
using Korvat.Json;
using Korvat.Network;

namespace Talvo.Tests.Player;

/// <summary>Records requests and returns each endpoint's scripted response, or an empty object.</summary>
internal sealed class ScriptedServer : IHttpPresenter
{
    private readonly List<string> _requests = [];

    /// <summary>Use 0 to simulate no response.</summary>
    public HttpStatusCode Status { get; set; } = HttpStatusCode.OK;

    /// <summary>JSON responses by endpoint.</summary>
    public Dictionary<string, string> Responses { get; } = [];

    /// <summary>Endpoints that respond with status 400.</summary>
    public HashSet<string> Rejected { get; } = [];

    /// <summary>Endpoints whose next response is lost.</summary>
    public HashSet<string> Lossy { get; } = [];

    public void Initialize() { }

    /// <summary>Returns the endpoints and bodies requested since the last call.</summary>
    public string[] TakeRequests()
    {
        string[] requests = [.. _requests];
        _requests.Clear();
        return requests;
    }

    public Task<KorvatWebResponse?> PostRequestAsync(PostRequest request, string url, bool throwException, HttpContentType accept)
    {
        _requests.Add($"{request.Endpoint} {Encoding.UTF8.GetString(request.Content!.Bytes)}");
        var status = Rejected.Contains(request.Endpoint!) ? HttpStatusCode.BadRequest : Status;
        if (Lossy.Remove(request.Endpoint!))
            status = HttpStatusCode.GatewayTimeout;
        var response = JsonParser.ParseObject(Responses.GetValueOrDefault(request.Endpoint!, "{}"));
        return Task.FromResult<KorvatWebResponse?>(new(request) { StatusCode = status, Content = Status == 0 ? null : new(response) });
    }

    public Task<KorvatWebResponse?> GetRequestAsync(GetRequest request, string url, bool throwException, HttpContentType accept) =>
        throw new NotSupportedException();
}
