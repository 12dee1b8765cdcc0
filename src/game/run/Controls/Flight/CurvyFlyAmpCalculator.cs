/*
 * Moves the sway along an arc of fixed radius from the previous target to the new one. StartSway
 * finds the circle's centre and angle, and Evaluate rotates the start point around it.
 */
using System.Numerics;

namespace Talvo.Character;

/// <summary>Sways along circular arcs, with the speed in degrees per second. The sway area must fit within the arc's diameter.</summary>
public class CurvyFlyAmpCalculator : SwayCalculator
{
    private const float _radius = 2;
    private Vector2 _startPosition;
    private Vector2 _targetPosition;
    private Vector2 _centerOfCircle;

    /// <summary>Radians.</summary>
    private float _maxAngle;

    protected override float StartSway(Vector2 target)
    {
        (_startPosition, _targetPosition) = (_targetPosition, target);
        var delta = target - _startPosition;
        var half = delta.Length() / 2;
        if (half == 0)
            return 0;
        var toCenter = Vector2.Normalize(new(-delta.Y, delta.X)) * Direction;
        // From (0, 0) to (2, 0) with Direction 1, half is 1, the centre is (1, 1.73) and the angle
        // 60 degrees, so 30 degrees per second take 2 s.
        _centerOfCircle = _startPosition + delta / 2 + toCenter * MathF.Sqrt(_radius * _radius - half * half);
        _maxAngle = Direction * 2 * MathF.Asin(half / _radius);
        return MathF.Abs(float.RadiansToDegrees(_maxAngle) / Speed);
    }

    protected override Vector2 Evaluate(float progress) =>
        _centerOfCircle + Vector2.Transform(_startPosition - _centerOfCircle, Matrix3x2.CreateRotation(_maxAngle * progress));
}
