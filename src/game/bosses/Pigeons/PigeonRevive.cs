/*
 * Answers revive requests from the CanRevive flag, which PigeonManager switches as pigeons come
 * and go.
 */
using Talvo.Revive;

namespace Talvo.Bosses;

/// <summary>The revive that Pipsa grants.</summary>
public class PigeonRevive : IRevive
{
    public bool CanRevive;

    public bool IsGameTime() => true;

    public Task<ReviveResult> Revive() => Task.FromResult(CanRevive ? ReviveResult.Pipsa : ReviveResult.NoRevive);
}
