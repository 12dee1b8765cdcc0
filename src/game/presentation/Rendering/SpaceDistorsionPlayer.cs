using Stage;

namespace Talvo.Rendering;

/// <summary>Triggers the heat distortion effect.</summary>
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
