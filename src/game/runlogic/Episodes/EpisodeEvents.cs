using Korvat.Core;

namespace Talvo.Events;

/// <summary>Events for episode star rewards. Arguments: the episode id and the reward index.</summary>
public sealed class EpisodeEvents : EventGroup
{
    public readonly Dispatch<uint, int> ClaimRewardSuccess = new();
    public readonly Dispatch<uint, int> ClaimRewardFailed = new();
}
