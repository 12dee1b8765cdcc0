using Korvat.Core;

namespace Talvo.Events;

/// <summary>Rewards for the stars of an episode: its id, and which of its rewards.</summary>
public sealed class EpisodeEvents : EventGroup
{
    public readonly Dispatch<uint, int> ClaimRewardSuccess = new();
    public readonly Dispatch<uint, int> ClaimRewardFailed = new();
}
