using Korvat.Core;

namespace Talvo.Events;

public sealed class DailyDealEvents : EventGroup
{
    /// <summary>The deals or their purchase counts have changed.</summary>
    public readonly Dispatch DataArrived = new();
}
