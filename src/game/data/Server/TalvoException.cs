using Korvat.Json;

namespace Talvo.Definitions;

/// <summary>An exception with a server error code, thrown on the server or in the client.</summary>
public class TalvoException : Exception
{
    public TalvoException(string message, TalvoServerErrorCode errorCode)
        : base(message) => ErrorCode = errorCode;

    public TalvoException(string message, Exception inner, TalvoServerErrorCode errorCode)
        : base(message, inner) => ErrorCode = errorCode;

    public TalvoException(string message, TalvoServerErrorCode errorCode, JObject info)
        : this(message, errorCode) => Info = info;

    public TalvoServerErrorCode ErrorCode { get; }

    /// <summary>Error details from the server.</summary>
    public JObject? Info { get; }
}
