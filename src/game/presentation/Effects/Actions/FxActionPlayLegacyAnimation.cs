using Korvat.Util;
using Stage;

namespace Talvo.Effects;

/// <summary>Plays a clip on a clip player. A forced reset rewinds to the first frame of the default clip.</summary>
public class FxActionPlayLegacyAnimation : IFxAction
{
    public ClipPlayer? Animation;
    public AnimationClip? Clip;
    public bool CrossFadeEnabled;

    /// <summary>Seconds.</summary>
    public float CrossFadeTime = 0.5f;

    /// <summary>Maximum of the random start time within the clip, in seconds. It keeps copies of an object from moving in sync.</summary>
    public float MaxStartTime;

    public override void PlayAction(Transform? target)
    {
        if (!Animation.Exists() || Clip is null)
            return;
        if (Animation[Clip.Name] is not { } state)
        {
            EngineLog.Error($"{Clip.Name} animation clip was not found on: {Animation.Transform.Parent?.Name}");
            return;
        }
        state.Speed = 1;
        Animation.Stop();
        if (MaxStartTime > 0)
            state.Time = CosmeticRandom.Generator.NextSingle() * MaxStartTime;
        if (CrossFadeEnabled)
            Animation.CrossFade(Clip.Name, CrossFadeTime);
        else
            Animation.Play(Clip.Name);
    }

    public override void Reset(bool force)
    {
        if (force && Animation.Exists())
            Animation.Rewind();
    }
}
