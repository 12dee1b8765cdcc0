using Korvat.Utils;
using Talvo.GameLogic;
using Talvo.Timing;

namespace Talvo.Character;

/// <summary>Fades the time scale for the active control. A slow amount of 0 is normal speed, 0.3 is 70 % speed.</summary>
public class CharacterTimeScaler(TimeManipulator timeManipulator)
{
    private float _speed;
    private float _slowAmount;
    private float _targetSlowAmount;

    /// <summary>Change of the slow amount per second.</summary>
    public float DefaultSpeed { get; set; } = 0.2f;

    public void FadeToTimeScale(float slowAmount) => FadeToTimeScale(slowAmount, DefaultSpeed);

    public void FadeToTimeScale(float slowAmount, float speed)
    {
        _targetSlowAmount = slowAmount;
        _speed = speed;
        timeManipulator.Active = true;
    }

    /// <summary>Call once per frame.</summary>
    public void UpdateTimeScale()
    {
        if (!timeManipulator.Active || MathUtils.Approximately(_slowAmount, _targetSlowAmount, MathUtils.Epsilon))
            return;
        _slowAmount = Stage.Geometry.MoveTowards(_slowAmount, _targetSlowAmount, GameSpeedManager.RealDeltatime * _speed);
        timeManipulator.TimeScale = 1 - _slowAmount;
    }

    public void Reset()
    {
        _slowAmount = 0;
        timeManipulator.TimeScale = 1;
        timeManipulator.Active = false;
    }
}
