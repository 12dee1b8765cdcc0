using Stage;

namespace Talvo.Timing;

/// <summary>Makes the listed clips of the object's clip player run in unscaled time.</summary>
public class RealTimeAnimation : Script
{
    [Authored]
    internal List<AnimationClip> _clips = [];

    protected override void OnStart()
    {
        if (SceneObject.Get<ClipPlayer>() is not { } player)
            return;
        foreach (var clip in _clips)
            if (player[clip.Name] is { } state)
                state.IgnoresTimeScale = true;
    }
}
