namespace Talvo.Server.Players;

/// <summary>A response that is sent again if the client repeats the request.</summary>
internal sealed record SentResponse(Guid IdempotencyKey, string Json);
