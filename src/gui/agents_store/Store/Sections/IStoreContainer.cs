using Korvat.Core;

namespace Talvo.GUI;

/// <summary>A section of a store page.</summary>
public interface IStoreContainer
{
    /// <summary>Raised only by <see cref="OffersContainer"/>, once its cards exist.</summary>
    Dispatch OnInited { get; }

    bool HasContent { get; }

    void Refresh();
}
