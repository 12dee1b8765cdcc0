using Talvo.GameLogic;

namespace Talvo;

/// <summary>A run's result whose bonus reward the player asks for.</summary>
/// <param name="Endpoint">The name of the request that brought the result to the server.</param>
/// <param name="TransactionLogId">Tells the server which run it was.</param>
public sealed record BonusRewardGameResult(IGameResult Result, string Endpoint, long TransactionLogId);
