using System.Numerics;

namespace Stage;

/// <summary>The pose and lens settings that a virtual camera produces.</summary>
internal readonly record struct CameraSnapshot(Vector3 Position, Quaternion Rotation, float FieldOfView, float Far)
{
    /// <summary>Returns the difference that turns the other state into this one.</summary>
    public CameraSnapshot Minus(in CameraSnapshot other) =>
        new(Position - other.Position, Rotation * Quaternion.Conjugate(other.Rotation), FieldOfView - other.FieldOfView, Far - other.Far);

    /// <summary>Adds a fraction of a difference.</summary>
    public CameraSnapshot Plus(in CameraSnapshot difference, float fraction) =>
        new(
            Position + difference.Position * fraction,
            Quaternion.Slerp(Quaternion.Identity, difference.Rotation, fraction) * Rotation,
            FieldOfView + difference.FieldOfView * fraction,
            Far + difference.Far * fraction
        );
}
