using Stage;

namespace Korvat.Util;

public static class AnimationExtensions
{
    /// <summary>Stops everything and shows the first pose of the default clip.</summary>
    public static void Rewind(this ClipPlayer animation)
    {
        animation.Stop();
        animation.Play();
        animation.Sample();
        animation.Stop();
    }

    /// <summary>Plays a clip by real time, also while the game stands still. It ends with the clip: a looping one never does.</summary>
    public static async Task PlayInUnscaledTime(this ClipPlayer animation, string clipName, Action? onComplete = null)
    {
        if (animation[clipName] is { } state)
        {
            var ignoredBefore = state.IgnoresTimeScale;
            state.IgnoresTimeScale = true;
            animation.Play(clipName);
            while (animation.Exists() && animation.Plays(clipName))
                await Wait.EndOfFrame;
            state.IgnoresTimeScale = ignoredBefore;
        }
        onComplete?.Invoke();
    }
}
