/*
 * Supplies the particle database with an empty list of entries.
 */
using Talvo.Data;

namespace Talvo.Content.Catalogs;

internal sealed class ParticleCatalog : Catalog<ParticleAssetDataBase, ParticleData>
{
    protected override ParticleData[] Entries => [];
}
