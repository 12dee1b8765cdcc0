using Stage;

namespace Talvo.Rendering;

/// <summary>Triggers the heat distortion effect.</summary>
public class SpaceDistorsionPlayer : Script
{
    /// <summary>Plays whenever the object is activated, because pooled effects start only once.</summary>
    public bool playOnStart;

    /// <summary>Seconds.</summary>
    public float effectDuration = 2;

    public void Play()
    {
        if (TalvoPostEffect.Instance.Exists())
            TalvoPostEffect.Instance.EnableDistorsionForDuration(effectDuration);
    }

    protected override void OnEnabled()
    {
        if (playOnStart)
            Play();
    }
}
