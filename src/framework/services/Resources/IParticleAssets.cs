using Korvat.Core;
using Stage;

namespace Korvat.Utils.DynamicResource;

/// <summary>The game's catalogue of particle effects, as far as dynamic resources need it. The game implements it.</summary>
public interface IParticleAssets : IService
{
    /// <summary>False when the catalogue has no entry of that name; the asset is null when it cannot be loaded.</summary>
    bool TryLoadParticle(string name, out StageObject? asset);
}
