using System.Numerics;

namespace Talvo.Character;

/// <summary>Sways along straight lines, with the speed in metres per second. Does not move at speed zero.</summary>
public class LineFlyAmpCalculator : SwayCalculator
{
    private Vector2 _startPosition;
    private Vector2 _targetPosition;

    protected override float StartSway(Vector2 target)
    {
        (_startPosition, _targetPosition) = (_targetPosition, target);
        return Vector2.Distance(_startPosition, target) / Speed;
    }

    protected override Vector2 Evaluate(float progress) => Vector2.Lerp(_startPosition, _targetPosition, progress);
}
