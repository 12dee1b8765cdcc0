using System.Net;
using System.Text;
using Korvat.Client.Network;
using Korvat.Network;

namespace Talvo.Tests.Player;

/// <summary>Gives every request the same empty answer, and keeps what was sent.</summary>
internal sealed class ScriptedServer : IHttpPresenter
{
    private readonly List<string> _requests = [];

    public HttpStatusCode Status { get; set; } = HttpStatusCode.OK;

    public void Initialize() { }

    /// <summary>Endpoints and bodies since the last call.</summary>
    public string[] TakeRequests()
    {
        string[] requests = [.. _requests];
        _requests.Clear();
        return requests;
    }

    public Task<KorvatWebResponse?> PostRequestAsync(PostRequest request, string url, bool throwException, HttpContentType accept)
    {
        _requests.Add($"{request.Endpoint} {Encoding.UTF8.GetString(request.Content!.Bytes)}");
        return Task.FromResult<KorvatWebResponse?>(new() { StatusCode = Status });
    }

    public Task<KorvatWebResponse?> GetRequestAsync(GetRequest request, string url, bool throwException, HttpContentType accept) =>
        throw new NotSupportedException();
}
