using System.Numerics;

namespace Talvo.Character;

/// <summary>Sways along straight lines, with the speed in metres per second. Does not move at speed zero.</summary>
public class LineFlyAmpCalculator : SwingCalculator
{
    private Vector2 _startPosition;
    private Vector2 _targetPosition;

    protected override float GoTo(Vector2 target)
    {
        (_startPosition, _targetPosition) = (_targetPosition, target);
        return Vector2.Distance(_startPosition, target) / Speed;
    }

    protected override Vector2 PlaceAt(float progress) => Vector2.Lerp(_startPosition, _targetPosition, progress);
}
