using System.Numerics;

namespace Talvo.Cameras;

/// <summary>How a camera sways that somebody carries behind a runner. It goes on from one run to the next.</summary>
public class CameraShake
{
    private const float CalmSpeed = 10;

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

    /// <summary>In degrees: it looks back to where it swayed from.</summary>
    public Vector3 Rotation() => _system.Offset * -4;
}
