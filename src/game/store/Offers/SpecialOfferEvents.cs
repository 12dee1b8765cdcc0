using Korvat.Core;

namespace Talvo.Events;

public sealed class SpecialOfferEvents : EventGroup
{
    /// <summary>Raised when the offers or their purchase counts have changed.</summary>
    public readonly Dispatch DataArrived = new();
}
