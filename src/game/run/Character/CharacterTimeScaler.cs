using Korvat.Utils;
using Talvo.GameLogic;
using Talvo.Timing;

namespace Talvo.Character;

/// <summary>Fades time slower and back, for the control that moves the runner. Slow amounts: 0 is normal time, 0.3 is 70 % of it.</summary>
public class CharacterTimeScaler(TimeManipulator timeManipulator)
{
    private float _speed;
    private float _slowAmount;
    private float _targetSlowAmount;

    /// <summary>The slow amount that is gained or lost in a second.</summary>
    public float DefaultSpeed { get; set; } = 0.2f;

    public void FadeToTimeScale(float slowAmount) => FadeToTimeScale(slowAmount, DefaultSpeed);

    public void FadeToTimeScale(float slowAmount, float speed)
    {
        _targetSlowAmount = slowAmount;
        _speed = speed;
        timeManipulator.Active = true;
    }

    /// <summary>To be called every frame.</summary>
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
