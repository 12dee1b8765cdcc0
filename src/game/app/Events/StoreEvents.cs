using Korvat.Core;

namespace Talvo.Events;

/// <summary>The store screen opening and closing.</summary>
public sealed class StoreEvents : EventGroup
{
    public readonly Dispatch StoreOpened = new();
    public readonly Dispatch StoreClosed = new();
}
