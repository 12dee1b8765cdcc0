using Stage;

namespace Talvo.Track;

/// <summary>Component of the frozen view of an animated obstacle.</summary>
public class FrozenObstacle : Script
{
    [Authored]
    internal ClipPlayer? _animationToSync;

    [Authored]
    internal AnimationClip? _clipToSync;

    /// <summary>Holds the pose instead of continuing the animation.</summary>
    [Authored]
    internal bool _syncAndStop;

    /// <summary>Whether the view's own collider replaces the obstacle's colliders.</summary>
    [Authored]
    internal bool _useFrozenCollider;

    [Authored]
    internal LaneObjectCollider? _defaultCollider;

    public bool UseFrozenColldiders => _useFrozenCollider;

    /// <summary>Starts the view's clip at the time of the obstacle's clip, or at its end if that clip is not playing.</summary>
    public void SyncAnimation(ClipPlayer animation, AnimationClip clip)
    {
        if (_animationToSync is null || _clipToSync is null || _animationToSync[_clipToSync.Name] is not { } state)
            return;
        if (animation.IsPlayingClip(clip.Name))
            state.Time = animation[clip.Name]!.Time;
        else
            state.NormalizedTime = 1;
        if (_syncAndStop)
            state.Speed = 0;
        _animationToSync.Sample();
        _animationToSync.Play(_clipToSync.Name);
    }

    /// <summary>Attributes hits on the view's collider to the obstacle.</summary>
    public void SetLaneObjectColliderTarget(LaneObjectObstacle obstacle)
    {
        if (_useFrozenCollider && _defaultCollider is not null)
            _defaultCollider.Reference = obstacle;
    }
}
