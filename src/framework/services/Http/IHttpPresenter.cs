using Korvat.Core;
using Korvat.Network;

namespace Korvat.Client.Network;

/// <summary>The transport that sends one HTTP request and returns its response.</summary>
public interface IHttpPresenter : IService
{
    /// <summary>Returns null if no response arrived.</summary>
    Task<KorvatWebResponse?> PostRequestAsync(PostRequest request, string url, bool throwException, HttpContentType acceptContentType);

    Task<KorvatWebResponse?> GetRequestAsync(GetRequest request, string url, bool throwException, HttpContentType acceptContentType);
}
