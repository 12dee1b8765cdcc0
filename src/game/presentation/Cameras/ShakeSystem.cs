/*
 * Updates each layer with the same speed and time step, then exposes the sum of their offsets.
 */
using System.Numerics;

namespace Talvo.Cameras;

/// <summary>Sums several layers of shake.</summary>
public class ShakeSystem(params Shake[] layers)
{
    public Vector3 Offset { get; private set; }

    public void Update(float speedMul, float dt)
    {
        // Without this reset, the sums would pile up over frames.
        Offset = default;
        foreach (var layer in layers)
        {
            layer.Update(speedMul, dt);
            Offset += layer.Offset;
        }
    }
}
