/*
 * Collects slow-down requests and writes the resulting scale to the global clock. Subscribing or
 * activating a request changes nothing by itself: LateTick picks the winner each frame, and Apply
 * multiplies its scale by the default.
 */
using Korvat.Core;
using Stage;

namespace Talvo.Timing;

/// <summary>
/// Sets the time scale to the game speed multiplied by the lowest requested scale. A request takes effect at the end of its frame.
/// </summary>
public class TimeManager : IService, ILateUpdatable
{
    private readonly List<ITimeManipulator> _manipulators = [];
    private float _defaultTimeScale = 1;
    private ITimeManipulator? _active;

    public void Initialize() => ServiceLocator.Find<FrameScheduler>()?.ScheduleLate(this);

    public void SubscribeTimeManipulator(ITimeManipulator tm) => _manipulators.Add(tm);

    public void UnSubscribeTimeManipulator(ITimeManipulator tm) => _manipulators.Remove(tm);

    public void UnsubscribeAll() => _manipulators.Clear();

    public float GetDefaultTimeScale() => _defaultTimeScale;

    /// <summary>
    /// Takes effect at once, combined with the request chosen by the last ApplyTimeScale.
    /// </summary>
    public void SetDefaultTimeScale(float defaultTimeScale)
    {
        _defaultTimeScale = defaultTimeScale;
        Apply();
    }

    public void LateTick(float dt) => ApplyTimeScale();

    public void ApplyTimeScale()
    {
        _active = null;
        var slowest = _defaultTimeScale;
        foreach (var manipulator in _manipulators)
        {
            if (!manipulator.Active)
                continue;
            // On a tie the request that was subscribed first keeps its place.
            manipulator.IsSuppressed = manipulator.TimeScale >= slowest;
            if (manipulator.IsSuppressed)
                continue;
            // With a default of 1 and requests of 0.5 and then 0.2, the first wins briefly and is
            // marked as suppressed here once the second undercuts it.
            if (_active is not null)
                _active.IsSuppressed = true;
            _active = manipulator;
            slowest = manipulator.TimeScale;
        }
        Apply();
    }

    public float GameTimeToRealTimeScale() => 1 / Clock.TimeScale;

    public float RealTimeToGameTimeScale() => Clock.TimeScale;

    private void Apply() => Clock.TimeScale = _defaultTimeScale * (_active?.TimeScale ?? 1);
}
