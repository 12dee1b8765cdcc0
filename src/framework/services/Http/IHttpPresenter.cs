using Korvat.Core;
using Korvat.Network;

namespace Korvat.Client.Network;

/// <summary>Carries one request to a server and its answer back.</summary>
public interface IHttpPresenter : IService
{
    /// <summary>Null when no answer came.</summary>
    Task<KorvatWebResponse?> PostRequestAsync(PostRequest request, string url, bool throwException, HttpContentType acceptContentType);

    Task<KorvatWebResponse?> GetRequestAsync(GetRequest request, string url, bool throwException, HttpContentType acceptContentType);
}
