using Korvat.Client.Network;
using Stage;

namespace Korvat.Model;

/// <summary>A step of loading that failed, with the answer or the transfer that it failed on.</summary>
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

    /// <summary>What the server or the transfer said; empty where there is neither.</summary>
    public string GetResponseErrorMessage() =>
        KorvatResponse is { } answer ? $"{answer.StatusCode}: {answer.StatusDescription}"
        : EngineResponse is { } transfer ? $"{transfer.ResponseCode}: {transfer.Error}"
        : "";
}
