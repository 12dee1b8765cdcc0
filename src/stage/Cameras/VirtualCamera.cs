using System.Numerics;

namespace Stage;

/// <summary>
/// A viewpoint that follows one target and looks at another. The one with the highest priority is live; ties go to the most recently
/// activated. Without targets it uses its own transform.
/// </summary>
public sealed class VirtualCamera : Component
{
    /// <summary>Smooths changes of the noise profile or amplitude.</summary>
    private const float NoiseDamping = 0.1f;

    private bool _isPlaced;
    private float _yaw;
    private Vector3 _aim;
    private Vector3 _aimVelocity;
    private float _noiseTime;
    private Vector3 _shift;
    private Vector3 _turn;

    public int Priority { get; set; }

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public float Far { get; set; } = 1000;
    public Transform? Follow { get; set; }
    public Transform? LookAt { get; set; }

    /// <summary>In the follow target's space, using only its yaw.</summary>
    public Vector3 FollowOffset { get; set; }

    /// <summary>Seconds to close 99 % of the distance, per axis of <see cref="FollowOffset"/>. 0 disables damping.</summary>
    public Vector3 Damping { get; set; }

    /// <summary>Like <see cref="Damping"/>, for the follow target's yaw.</summary>
    public float YawDamping { get; set; }

    /// <summary>In the look-at target's space.</summary>
    public Vector3 TrackedObjectOffset { get; set; }

    /// <summary>Like <see cref="Damping"/>, for the aim point.</summary>
    public Vector3 AimDamping { get; set; }

    /// <summary>Aims at the target's predicted position this many seconds ahead.</summary>
    public float LookAheadTime { get; set; }

    /// <summary>Seconds for the prediction to follow 99 % of a velocity change.</summary>
    public float LookAheadSmoothing { get; set; }
    public NoiseProfile? Noise { get; set; }
    public float NoiseAmplitude { get; set; } = 1;
    public float NoiseFrequency { get; set; } = 1;

    /// <summary>The current state, including noise.</summary>
    internal CameraSnapshot Snapshot { get; private set; }

    /// <summary>The previous frame's state, or the current one if the camera was inactive then.</summary>
    internal CameraSnapshot LastSnapshot { get; private set; }

    /// <summary>Skips damping in the next frame, for a target that has been teleported.</summary>
    public void Snap() => _isPlaced = false;

    internal override void OnActivated()
    {
        _isPlaced = false;
        CameraWorld.Add(this);
    }

    internal override void OnDeactivated() => CameraWorld.Remove(this);

    internal void Advance(float delta)
    {
        if (Follow.Exists())
            Move(Follow, delta);
        if (LookAt.Exists())
            Aim(LookAt, delta);
        var snapshot = Shake(new(Transform.Position, Transform.Rotation, FieldOfView, Far), delta);
        LastSnapshot = _isPlaced ? Snapshot : snapshot;
        Snapshot = snapshot;
        _isPlaced = true;
    }

    /// <summary>Fraction of a damped distance that remains after the time step.</summary>
    private static float Remaining(float damping, float delta) => damping > 0 ? MathF.Pow(0.01f, delta / damping) : 0;

    private void Move(Transform target, float delta)
    {
        var forward = target.Forward;
        var turn = MathF.IEEERemainder(MathF.Atan2(forward.X, forward.Z) - _yaw, MathF.Tau);
        _yaw += _isPlaced ? turn * (1 - Remaining(YawDamping, delta)) : turn;

        var frame = Quaternion.CreateFromAxisAngle(Vector3.UnitY, _yaw);
        var position = target.Position + Vector3.Transform(FollowOffset, frame);
        Transform.Position = _isPlaced ? Approach(Transform.Position, position, frame, Damping, delta) : position;
    }

    /// <summary>Damps towards the target, separately along each axis of the frame.</summary>
    private static Vector3 Approach(Vector3 from, Vector3 to, Quaternion frame, Vector3 damping, float delta)
    {
        var gap = Vector3.Transform(to - from, Quaternion.Conjugate(frame));
        gap *= new Vector3(Remaining(damping.X, delta), Remaining(damping.Y, delta), Remaining(damping.Z, delta));
        return to - Vector3.Transform(gap, frame);
    }

    private void Aim(Transform target, float delta)
    {
        var aim = target.Position + Vector3.Transform(TrackedObjectOffset, target.Rotation);
        if (_isPlaced)
            aim = Approach(_aim, aim, target.Rotation, AimDamping, delta);
        else
            (_aim, _aimVelocity) = (aim, default);
        if (delta > 0)
            _aimVelocity = Vector3.Lerp((aim - _aim) / delta, _aimVelocity, Remaining(LookAheadSmoothing, delta));
        _aim = aim;
        Transform.LookAt(aim + _aimVelocity * LookAheadTime);
    }

    private CameraSnapshot Shake(in CameraSnapshot snapshot, float delta)
    {
        _noiseTime += delta * NoiseFrequency;
        var (shift, turn) = (Vector3.Zero, Vector3.Zero);
        if (Noise.Exists())
        {
            shift = NoiseProfile.Evaluate(Noise.Position, _noiseTime) * NoiseAmplitude;
            turn = NoiseProfile.Evaluate(Noise.Direction, _noiseTime) * NoiseAmplitude;
        }
        var remaining = _isPlaced ? Remaining(NoiseDamping, delta) : 0;
        (_shift, _turn) = (Vector3.Lerp(shift, _shift, remaining), Vector3.Lerp(turn, _turn, remaining));
        return snapshot with
        {
            Position = snapshot.Position + Vector3.Transform(_shift, snapshot.Rotation),
            Rotation = snapshot.Rotation * Geometry.FromEuler(_turn),
        };
    }
}
