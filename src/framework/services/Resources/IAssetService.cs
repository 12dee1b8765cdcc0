using Korvat.Core;
using Stage;

namespace Korvat.Assets;

/// <summary>Gives assets that come with the program, by path.</summary>
public interface IAssetService : IService
{
    /// <summary>A template gives a new object of the caller's own each time; what is missing gives null.</summary>
    T? Get<T>(string name)
        where T : StageObject;
}
