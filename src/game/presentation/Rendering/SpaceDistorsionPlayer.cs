using Stage;

namespace Talvo.Rendering;

/// <summary>Makes the air shimmer for a while.</summary>
public class SpaceDistorsionPlayer : Script
{
    public bool playOnStart;

    /// <summary>Seconds.</summary>
    public float effectDuration = 2;

    public void Play()
    {
        if (TalvoPostEffect.Instance.Exists())
            TalvoPostEffect.Instance.EnableDistorsionForDuration(effectDuration);
    }

    protected override void OnStart()
    {
        if (playOnStart)
            Play();
    }
}
