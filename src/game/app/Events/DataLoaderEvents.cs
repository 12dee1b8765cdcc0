using Korvat.Core;

namespace Talvo.Events;

/// <summary>Events of the start-up loading.</summary>
public sealed class DataLoaderEvents : EventGroup
{
    /// <summary>Raised after the downloaded balance has been applied.</summary>
    public readonly Dispatch BalanceDownloaded = new();
}
