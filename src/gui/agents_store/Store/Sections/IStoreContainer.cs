using Korvat.Core;

namespace Talvo.GUI;

/// <summary>A section of a store page.</summary>
public interface IStoreContainer
{
    /// <summary>Only <see cref="OffersContainer"/> raises it, once its cards exist.</summary>
    Dispatch OnInited { get; }

    bool HasContent { get; }

    void Refresh();
}
