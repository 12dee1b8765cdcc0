using Korvat.Core;

namespace Talvo.Events;

public sealed class DailyLoginRewardEvents : EventGroup
{
    /// <summary>Carries the calendar day whose reward the server has just granted.</summary>
    public readonly Dispatch<int> RewardClaimable = new();
}
