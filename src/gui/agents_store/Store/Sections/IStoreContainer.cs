using Korvat.Core;

namespace Talvo.GUI;

/// <summary>A section of a store page.</summary>
public interface IStoreContainer
{
    /// <summary>Raised by the special offers once their cards exist.</summary>
    Dispatch OnInited { get; }

    bool HasContent { get; }

    void Refresh();
}
