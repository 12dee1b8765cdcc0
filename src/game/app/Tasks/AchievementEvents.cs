using Korvat.Core;

namespace Talvo.Events;

public sealed class AchievementEvents : EventGroup
{
    /// <summary>Raised when the list is rebuilt, its progress changes or a reward is claimed.</summary>
    public readonly Dispatch AchievementsUpdated = new();
    public readonly Dispatch<Achievement> AchievementClaimed = new();
}
