using Korvat.Core;

namespace Talvo.Events;

public sealed class SpecialOfferEvents : EventGroup
{
    /// <summary>An offer was bought.</summary>
    public readonly Dispatch DataArrived = new();
}
