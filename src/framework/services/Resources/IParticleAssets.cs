using Korvat.Core;
using Stage;

namespace Korvat.Utils.DynamicResource;

/// <summary>The part of the game's particle catalog that dynamic resources need.</summary>
public interface IParticleAssets : IService
{
    /// <summary>Returns false if the catalog has no such entry. The asset is null if it cannot be loaded.</summary>
    bool TryLoadParticle(string name, out StageObject? asset);
}
