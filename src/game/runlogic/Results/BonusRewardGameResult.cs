using Talvo.GameLogic;

namespace Talvo;

/// <summary>A run result for which the player requests a bonus reward.</summary>
/// <param name="Endpoint">The endpoint to which the result was submitted.</param>
/// <param name="TransactionLogId">Identifies the run on the server.</param>
/// <param name="Present">Presents the received amounts, by item id, on the screen that requested them.</param>
public sealed record BonusRewardGameResult(
    IGameResult Result,
    string Endpoint,
    long TransactionLogId,
    Func<IReadOnlyDictionary<uint, int>, Task> Present
);
