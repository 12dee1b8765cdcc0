using Korvat.Core;

namespace Talvo.Events;

public sealed class XPSystemEvents : EventGroup
{
    /// <summary>Carries the player level that the server has confirmed.</summary>
    public readonly Dispatch<int> LevelChanged = new();
}
