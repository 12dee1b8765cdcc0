using Stage;

namespace Talvo.Timing;

/// <summary>Lets clips of the player on its object go by real time, however fast the game is and while it stands.</summary>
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
