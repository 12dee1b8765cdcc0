using System.Numerics;
using Stage;
using Talvo.Track;

namespace Talvo.Character;

/// <content>Computes the camera's follow target.</content>
public partial class CharacterManager
{
    private const float MaxTargetHeight = 30;
    private const float GroundRayLength = 30;
    private static readonly int RoadLayer = Layers.Mask("Road");

    /// <summary>Computes a pose between the road's centre line and the runner.</summary>
    /// <param name="horizontalOffset">How closely the target follows the runner sideways, from 0 to 1.</param>
    /// <param name="verticalOffset">How closely it follows the runner's height above the ground, from 0 to 1.</param>
    /// <param name="targetTransform">The resulting pose, facing along the road.</param>
    /// <param name="cameraPosition">While the runner is dead, the target stays above the ground below this position.</param>
    public void GetCameraTargetTransform(
        float horizontalOffset,
        float verticalOffset,
        out SimpleTransform targetTransform,
        Vector3 cameraPosition
    )
    {
        var offset = _transform.LocalPosition;
        var toMiddle = -_pathTransform.Lane.ToInt() * _pathTransform.Road!.RoadLogicInstance.LaneSize - offset.X;
        var toHeight = Geometry.Lerp(_groundHeightCamera, offset.Y, verticalOffset) - offset.Y;
        var middle = _transform.Position + Vector3.Transform(new(toMiddle, toHeight, 0), _transform.Rotation);

        var target = Geometry.Lerp(middle, _transform.Position, horizontalOffset);
        target.Y = Geometry.Lerp(middle.Y, _transform.Position.Y, verticalOffset);
        if (IsCharacterDead() && Physics.Raycast(cameraPosition, -Vector3.UnitY, GroundRayLength, RoadLayer, out var ground))
            target.Y = MathF.Max(target.Y, ground.Point.Y);
        target.Y = MathF.Min(target.Y, MaxTargetHeight);

        // On foot the target does not pitch with slopes.
        var path = _pathTransform.Transform;
        targetTransform = new(target, IsRunMode() ? Geometry.LookRotation(path.Forward with { Y = 0 }) : path.Rotation);
    }
}
