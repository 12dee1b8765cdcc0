/*
 * Supplies the objective data base with an empty list of entries.
 */
using Talvo.Data;
using Talvo.Objectives;

namespace Talvo.Content.Catalogs;

internal sealed class ObjectiveCatalog : ItemCatalog<ObjectiveDataBase, ObjectiveData, ObjectiveKeys>
{
    protected override ObjectiveData[] Entries => [];
}
