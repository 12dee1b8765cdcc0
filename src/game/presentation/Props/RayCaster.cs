using System.Numerics;
using Stage;

/// <summary>Casts that name the layers they may hit.</summary>
public static class RayCaster
{
    /// <summary>Without names everything may be hit.</summary>
    public static CastHit RaycastBox(
        string[]? layerNames,
        Vector3 center,
        Vector3 halfExtents,
        Vector3 direction,
        Quaternion orientation,
        float maxDistance
    )
    {
        var layers = layerNames is { Length: > 0 } ? Layers.Mask(layerNames) : ~0;
        return Physics.BoxCast(center, halfExtents, direction, orientation, maxDistance, layers);
    }
}
