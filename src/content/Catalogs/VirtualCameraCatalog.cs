/*
 * Supplies the virtual camera data base with an empty list.
 */
using Talvo.Data;

namespace Talvo.Content.Catalogs;

internal sealed class VirtualCameraCatalog : Catalog<VirtualCameraDataBase, VirtualCameraData>
{
    protected override VirtualCameraData[] Entries => [];
}
