using Korvat.Core;

namespace Talvo.Events;

/// <summary>The player's way up the levels.</summary>
public sealed class XPSystemEvents : EventGroup
{
    /// <summary>The level that the server has confirmed.</summary>
    public readonly Dispatch<int> LevelChanged = new();
}
