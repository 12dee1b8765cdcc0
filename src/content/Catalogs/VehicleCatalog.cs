/*
 * Supplies the vehicle data base with an empty list of entries.
 */
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class VehicleCatalog : ItemCatalog<VehicleDataBase, VehicleData, VehicleType>
{
    protected override VehicleData[] Entries => [];
}
