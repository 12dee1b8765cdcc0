/*
 * Supplies the vehicle class data base with an empty list.
 */
using Talvo.Data;

namespace Talvo.Content.Catalogs;

internal sealed class VehicleClassCatalog : Catalog<VehicleClassDataBase, VehicleClassData>
{
    protected override VehicleClassData[] Entries => [];
}
