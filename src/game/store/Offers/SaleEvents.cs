using Korvat.Core;

namespace Talvo.Events;

public sealed class SaleEvents : EventGroup
{
    /// <summary>The list of products on sale was fetched.</summary>
    public readonly Dispatch DataArrived = new();
}
