/*
 * Registers four camera prefabs by name, each entry holding nothing but the reference to its
 * asset.
 */
using Talvo.Data;

namespace Talvo.Content.Catalogs;

internal sealed class VirtualCameraCatalog : Catalog<VirtualCameraDataBase, VirtualCameraData>
{
    protected override VirtualCameraData[] Entries =>
        [Camera("Camera"), Camera("general_IngameCam"), Camera("general_FlyCam"), Camera("general_VehicleCam")];

    private VirtualCameraData Camera(string name) => new() { Prefab = Asset(name) };
}
