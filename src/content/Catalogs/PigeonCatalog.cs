/*
 * Supplies the pigeon data base with an empty list of entries.
 */
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class PigeonCatalog : ItemCatalog<PigeonDataBase, PigeonData, PigeonType>
{
    protected override PigeonData[] Entries => [];
}
