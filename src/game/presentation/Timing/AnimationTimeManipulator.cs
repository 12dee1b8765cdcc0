/*
 * Offers a time scale and an active flag that can be set from outside, and stays subscribed to the
 * time manager from its start until it is destroyed.
 */
using Korvat.Core;
using Stage;

namespace Talvo.Timing;

/// <summary>A time scale request driven by animation clips.</summary>
public class AnimationTimeManipulator : Script, ITimeManipulator
{
    private TimeManager? _timeManager;

    public float TimeScale { get; set; } = 1;
    public bool Active { get; set; }
    public bool IsSuppressed { get; set; }

    protected override void OnStart()
    {
        _timeManager = ServiceLocator.Find<TimeManager>();
        _timeManager?.SubscribeTimeManipulator(this);
    }

    protected override void OnDestroyed() => _timeManager?.UnSubscribeTimeManipulator(this);
}
