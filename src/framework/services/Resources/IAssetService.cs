using Korvat.Core;
using Stage;

namespace Korvat.Assets;

/// <summary>Loads assets shipped with the program by path.</summary>
public interface IAssetService : IService
{
    /// <summary>Returns a new instance for a template, and null for a missing asset.</summary>
    T? Get<T>(string name)
        where T : StageObject;
}
