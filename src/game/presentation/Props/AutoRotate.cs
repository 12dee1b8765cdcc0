using System.Numerics;
using Stage;

namespace Talvo.Props;

/// <summary>Rotates its object continuously, in degrees per second. The initial rotation is random, so that instances differ.</summary>
public class AutoRotate : Script
{
    public float speedX;
    public float speedY;
    public float speedZ = 5;
    public bool ScaledTime = true;

    private Vector3 Speed => new(speedX, speedY, speedZ);

    protected override void OnAwake() =>
        Transform.Rotate(Speed * new Vector3(SharedRandom.Range(0f, 360), SharedRandom.Range(0f, 360), SharedRandom.Range(0f, 360)));

    protected override void OnFrame() => Transform.Rotate(Speed * (ScaledTime ? Clock.Delta : Clock.UnscaledDelta));
}
