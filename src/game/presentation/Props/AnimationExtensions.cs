using Stage;

namespace Korvat.Util;

public static class AnimationExtensions
{
    /// <summary>Stops all clips and shows the first frame of the default clip.</summary>
    public static void Rewind(this ClipPlayer animation)
    {
        animation.Stop();
        animation.Play();
        animation.Sample();
        animation.Stop();
    }

    /// <summary>
    /// Plays a clip in unscaled time, also while the game is paused. Completes when the clip ends, which a looping clip never does.
    /// </summary>
    public static async Task PlayInUnscaledTime(this ClipPlayer animation, string clipName, Action? onComplete = null)
    {
        if (animation[clipName] is { } state)
        {
            var ignoredBefore = state.IgnoresTimeScale;
            state.IgnoresTimeScale = true;
            animation.Play(clipName);
            while (animation.Exists() && animation.IsPlayingClip(clipName))
                await Wait.EndOfFrame;
            state.IgnoresTimeScale = ignoredBefore;
        }
        onComplete?.Invoke();
    }
}
