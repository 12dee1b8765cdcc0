/*
 * Picks a random target at intervals and lets SmoothDamp carry the offset towards it, which avoids
 * jumps when the target changes. Update must run every frame, as it both checks the interval and
 * advances the motion.
 */
using System.Numerics;
using Stage;

namespace Talvo.Cameras;

/// <summary>One layer of camera shake: eases between random offsets around zero.</summary>
public class Shake(Shake.Params parameters)
{
    public readonly record struct Params(float frequency, float amplitudeX, float amplitudeY, bool isSpeedDependent);

    private Vector3 _target;
    private Vector3 _velocity;
    private double _retargeted;
    /// <summary>
    /// Starts at zero, so the first update with a running clock picks a target.
    /// </summary>
    private float _refreshInterval;

    public bool Enabled { get; set; } = true;
    public Vector3 Offset { get; private set; }

    public void Update(float speedMul, float dt)
    {
        // A disabled layer keeps its last offset, which ShakeSystem still adds.
        if (!Enabled)
            return;
        var strength = parameters.isSpeedDependent ? speedMul : 1;
        if (Clock.Time - _retargeted > _refreshInterval)
            ChooseTarget(strength);
        var time = 0.8f * _refreshInterval;
        Offset = new(
            Geometry.SmoothDamp(Offset.X, _target.X, ref _velocity.X, time, dt),
            Geometry.SmoothDamp(Offset.Y, _target.Y, ref _velocity.Y, time, dt),
            Geometry.SmoothDamp(Offset.Z, _target.Z, ref _velocity.Z, time, dt)
        );
    }

    private void ChooseTarget(float strength)
    {
        _retargeted = Clock.Time;
        // Strength 1 and frequency 0.2 give 0.033 / 0.2 = 0.165 seconds. The frequency must be
        // above zero.
        _refreshInterval = Geometry.Lerp(0.07f, 0.033f, strength) / parameters.frequency;
        var direction = SharedRandom.InsideSphere();
        var reach = SharedRandom.Range(0.03f, 0.05f) * strength;
        // Normalizing a zero vector would give NaN, which would then stay in the offset.
        _target = direction == default ? default : Vector3.Normalize(direction) * reach;
        _target *= new Vector3(parameters.amplitudeX, parameters.amplitudeY, 1);
    }
}
