namespace Korvat.Network;

/// <summary>The body of a request.</summary>
public interface IHttpContent
{
    byte[] Bytes { get; }

    HttpContentType ContentType { get; }

    string ToString();

    /// <summary>A copy that shares nothing changeable.</summary>
    IHttpContent Clone();
}
