using System.Globalization;
using System.Numerics;
using Stage;

namespace Talvo.Track;

/// <summary>A position and a rotation.</summary>
public record struct SimpleTransform(Vector3 Position, Quaternion Rotation)
{
    public static SimpleTransform Identity => new(Vector3.Zero, Quaternion.Identity);

    /// <summary>Takes the transform's current world pose.</summary>
    public static implicit operator SimpleTransform(Transform transform) => new(transform.Position, transform.Rotation);

    /// <summary>Transforms this local pose by a parent pose.</summary>
    public readonly SimpleTransform RelativeTo(SimpleTransform parent) =>
        new(Vector3.Transform(Position, parent.Rotation) + parent.Position, parent.Rotation * Rotation);

    /// <inheritdoc cref="RelativeTo(SimpleTransform)"/>
    public readonly void RelativeTo(SimpleTransform parent, out SimpleTransform result) => result = RelativeTo(parent);

    /// <summary>Transforms this local pose by a parent pose and applies the result to a transform.</summary>
    public readonly void RelativeTo(SimpleTransform parent, Transform result)
    {
        var pose = RelativeTo(parent);
        result.SetPose(pose.Position, pose.Rotation);
    }

    /// <summary>Parses the format of <see cref="ToString"/>.</summary>
    /// <exception cref="FormatException">One of the seven components is missing or not a number.</exception>
    public static SimpleTransform Parse(string text)
    {
        var parts = text.Split(';');
        if (parts.Length < 7)
            throw new FormatException($"A pose has seven numbers: '{text}'.");
        return new(new(Read(0), Read(1), Read(2)), new(Read(3), Read(4), Read(5), Read(6)));

        float Read(int part) => float.Parse(parts[part], CultureInfo.InvariantCulture);
    }

    /// <summary>Position, then rotation: "x;y;z;x;y;z;w".</summary>
    public override readonly string ToString() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{Position.X:G7};{Position.Y:G7};{Position.Z:G7};{Rotation.X:G7};{Rotation.Y:G7};{Rotation.Z:G7};{Rotation.W:G7}"
        );
}
