using Korvat.Client.Network;
using Stage;

namespace Korvat.Model;

/// <summary>A failed loading step, with the HTTP response or bundle request that caused it.</summary>
public sealed class DataLoaderException : Exception
{
    public DataLoaderException(string? message = null, Exception? innerException = null)
        : base(message, innerException) { }

    public DataLoaderException(KorvatWebResponse? response)
        : this(null, null, response) { }

    public DataLoaderException(string? message, KorvatWebResponse? response)
        : this(message, null, response) { }

    public DataLoaderException(string? message, Exception? innerException, KorvatWebResponse? response)
        : this(message, innerException) => KorvatResponse = response;

    public DataLoaderException(BundleRequest? response)
        : this(null, null, response) { }

    public DataLoaderException(string? message, BundleRequest? response)
        : this(message, null, response) { }

    public DataLoaderException(string? message, Exception? innerException, BundleRequest? response)
        : this(message, innerException) => EngineResponse = response;

    public KorvatWebResponse? KorvatResponse { get; }

    public BundleRequest? EngineResponse { get; }

    /// <summary>Returns the status and error of the response or bundle request, or an empty string if there is neither.</summary>
    public string GetResponseErrorMessage() =>
        KorvatResponse is { } response ? $"{response.StatusCode}: {response.StatusDescription}"
        : EngineResponse is { } request ? $"{request.ResponseCode}: {request.Error}"
        : "";
}
