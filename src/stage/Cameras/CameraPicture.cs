using System.Numerics;

namespace Stage;

/// <summary>The pose and lens settings that a virtual camera produces.</summary>
internal readonly record struct CameraPicture(Vector3 Position, Quaternion Rotation, float FieldOfView, float Far)
{
    /// <summary>Returns the difference that turns the other state into this one.</summary>
    public CameraPicture Minus(in CameraPicture other) =>
        new(Position - other.Position, Rotation * Quaternion.Conjugate(other.Rotation), FieldOfView - other.FieldOfView, Far - other.Far);

    /// <summary>Adds a fraction of a difference.</summary>
    public CameraPicture Plus(in CameraPicture difference, float part) =>
        new(
            Position + difference.Position * part,
            Quaternion.Slerp(Quaternion.Identity, difference.Rotation, part) * Rotation,
            FieldOfView + difference.FieldOfView * part,
            Far + difference.Far * part
        );
}
