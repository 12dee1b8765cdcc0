using System.Numerics;
using Stage;

namespace Talvo.Character;

/// <summary>Base of the sway calculators: on reaching a target, picks a new one on the opposite side.</summary>
public abstract class SwayCalculator : FlyAmplitudeCalculator
{
    private readonly Random _random = new(SharedRandom.Range(0, int.MaxValue));
    private float _time;
    private float _fullTime;

    public float HLimit { get; set; }
    public float VLimit { get; set; }
    public float HLimitOuterRatio { get; set; }
    public float VLimitOuterRatio { get; set; }
    public float Speed { get; set; }

    /// <summary>Side of the current target: 1 for right, -1 for left.</summary>
    protected float Direction { get; private set; } = 1;

    public void Apply(float deltatime, ref Vector3 position)
    {
        _time += deltatime;
        var offset = Evaluate(_fullTime > 0 ? Geometry.SmoothStep(_time / _fullTime) : 1);
        (position.X, position.Y) = (offset.X, offset.Y);
        if (_time >= _fullTime)
            Reset();
    }

    public void Reset()
    {
        Direction = -Direction;
        var x = Direction * Geometry.Lerp(HLimitOuterRatio, 1, _random.NextSingle()) * HLimit / 2;
        var y = (_random.NextSingle() - 0.5f) * VLimit;
        _time = 0;
        _fullTime = StartSway(new(x, y));
    }

    /// <summary>Starts a sway from the previous target and returns its duration in seconds.</summary>
    protected abstract float StartSway(Vector2 target);

    /// <param name="progress">From 0 to 1.</param>
    protected abstract Vector2 Evaluate(float progress);
}
