using Korvat.Json;

namespace Talvo.Definitions;

/// <summary>A failure that the server has a code for, whether it was found there or here.</summary>
public class TalvoException : Exception
{
    public TalvoException(string message, TalvoServerErrorCode errorCode)
        : base(message) => ErrorCode = errorCode;

    public TalvoException(string message, Exception inner, TalvoServerErrorCode errorCode)
        : base(message, inner) => ErrorCode = errorCode;

    public TalvoException(string message, TalvoServerErrorCode errorCode, JObject info)
        : this(message, errorCode) => Info = info;

    public TalvoServerErrorCode ErrorCode { get; }

    /// <summary>What the server told about it.</summary>
    public JObject? Info { get; }
}
