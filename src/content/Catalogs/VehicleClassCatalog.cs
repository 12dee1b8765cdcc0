using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class VehicleClassCatalog : Catalog<VehicleClassDataBase, VehicleClassData>
{
    protected override VehicleClassData[] Entries => [new() { Class = VehicleClassType.Car }];
}
