using Korvat.Core;

namespace Talvo.Events;

/// <summary>What the loading at start-up has brought.</summary>
public sealed class DataLoaderEvents : EventGroup
{
    /// <summary>The balance has been downloaded and holds from now on.</summary>
    public readonly Dispatch BalanceDownloaded = new();
}
