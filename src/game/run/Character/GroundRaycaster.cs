using System.Numerics;
using Stage;

namespace Talvo.Character;

/// <summary>Finds the road's height relative to a position.</summary>
public class GroundRaycaster : Script
{
    private const float RayStart = 10;
    private const float RayLength = 20;
    private static readonly int RoadLayer = Layers.Mask("Road");

    /// <summary>Returns false if the ray hits no road.</summary>
    public bool GetHeight(Vector3 position, out float groundHeight)
    {
        var isHit = Physics.Raycast(position + Vector3.UnitY * RayStart, -Vector3.UnitY, RayLength, RoadLayer, out var hit);
        groundHeight = isHit ? RayStart - hit.Distance : 0;
        return isHit;
    }
}
