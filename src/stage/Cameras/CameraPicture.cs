using System.Numerics;

namespace Stage;

/// <summary>All that a virtual camera decides about the picture.</summary>
internal readonly record struct CameraPicture(Vector3 Position, Quaternion Rotation, float FieldOfView, float Far)
{
    /// <summary>What has to be added to another picture to get this one.</summary>
    public CameraPicture Minus(in CameraPicture other) =>
        new(Position - other.Position, Rotation * Quaternion.Conjugate(other.Rotation), FieldOfView - other.FieldOfView, Far - other.Far);

    /// <summary>Adds a part of a difference.</summary>
    public CameraPicture Plus(in CameraPicture difference, float part) =>
        new(
            Position + difference.Position * part,
            Quaternion.Slerp(Quaternion.Identity, difference.Rotation, part) * Rotation,
            FieldOfView + difference.FieldOfView * part,
            Far + difference.Far * part
        );
}
