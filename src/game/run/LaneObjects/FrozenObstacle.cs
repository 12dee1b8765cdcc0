using Stage;

namespace Talvo.Track;

/// <summary>On the frozen view of an obstacle that freezes in the middle of a movement.</summary>
public class FrozenObstacle : Script
{
    [Authored]
    internal ClipPlayer? _animationToSync;

    [Authored]
    internal AnimationClip? _clipToSync;

    /// <summary>Stays in the pose in which it freezes.</summary>
    [Authored]
    internal bool _syncAndStop;

    /// <summary>The view has a collider of its own, which stands in for those of the obstacle.</summary>
    [Authored]
    internal bool _useFrozenCollider;

    [Authored]
    internal LaneObjectCollider? _defaultCollider;

    public bool UseFrozenColldiders => _useFrozenCollider;

    /// <summary>Goes on where the clip of the obstacle is; at the end when that does not play.</summary>
    public void SyncAnimation(ClipPlayer animation, AnimationClip clip)
    {
        if (_animationToSync is null || _clipToSync is null || _animationToSync[_clipToSync.Name] is not { } state)
            return;
        if (animation.Plays(clip.Name))
            state.Time = animation[clip.Name]!.Time;
        else
            state.NormalizedTime = 1;
        if (_syncAndStop)
            state.Speed = 0;
        _animationToSync.Sample();
        _animationToSync.Play(_clipToSync.Name);
    }

    /// <summary>Hits of the view's collider are hits of the obstacle.</summary>
    public void SetLaneObjectColliderTarget(LaneObjectObstacle obstacle)
    {
        if (_useFrozenCollider && _defaultCollider is not null)
            _defaultCollider.Reference = obstacle;
    }
}
