namespace Korvat.Network;

/// <summary>The body of a request.</summary>
public interface IHttpContent
{
    byte[] Bytes { get; }

    HttpContentType ContentType { get; }

    string ToString();

    /// <summary>Returns a deep copy.</summary>
    IHttpContent Clone();
}
