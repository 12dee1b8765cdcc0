namespace Talvo.Game.Tests.Store;

/// <summary>What a <see cref="LossyProxy"/> does with a request.</summary>
public enum RequestFate
{
    Forwarded,
    Delayed,

    /// <summary>Gets an internal server error without reaching the server.</summary>
    Refused,
    RequestLost,
    ResponseLost,
}
