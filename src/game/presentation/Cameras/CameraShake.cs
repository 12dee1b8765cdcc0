/*
 * Configures three shake layers and feeds them the running speed, relative to CalmSpeed.
 * CameraManagerBase updates the shared instance while the runner is on a road.
 */
using System.Numerics;

namespace Talvo.Cameras;

/// <summary>Handheld camera sway that depends on the running speed. Its state persists between runs.</summary>
public class CameraShake
{
    /// <summary>
    /// Speed 10 gives a multiplier of 1, speed 25 gives 2.5.
    /// </summary>
    private const float CalmSpeed = 10;

    /// <summary>
    /// A lower frequency means rarer new targets: at strength 1 the layers choose one about every
    /// 0.165, 6.6 and 16.5 seconds. Only the first layer reacts to speed.
    /// </summary>
    private readonly ShakeSystem _system = new(
        new Shake(
            new()
            {
                frequency = 0.2f,
                amplitudeX = 0.2f,
                amplitudeY = 0.4f,
                isSpeedDependent = true,
            }
        ),
        new Shake(
            new()
            {
                frequency = 0.005f,
                amplitudeX = 15,
                amplitudeY = 15,
            }
        ),
        new Shake(
            new()
            {
                frequency = 0.002f,
                amplitudeX = 10,
                amplitudeY = 5,
            }
        )
    );

    public static CameraShake Instance => field ??= new();

    public void Update(float speed, float dt) => _system.Update(speed / CalmSpeed, dt);

    /// <summary>In metres.</summary>
    public Vector3 Offset() => _system.Offset;

    /// <summary>In degrees; counters the positional offset.</summary>
    public Vector3 Rotation() => _system.Offset * -4;
}
