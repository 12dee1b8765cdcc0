/*
 * Signals the opening and closing of the store, without a payload.
 */
using Korvat.Core;

namespace Talvo.Events;

public sealed class StoreEvents : EventGroup
{
    public readonly Dispatch StoreOpened = new();
    public readonly Dispatch StoreClosed = new();
}
