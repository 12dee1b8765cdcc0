using System.Numerics;
using Stage;

/// <summary>Physics casts filtered by layer name.</summary>
public static class RayCaster
{
    /// <summary>Without layer names, all layers can be hit.</summary>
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
