using Stage;

namespace Talvo.Effects;

/// <summary>A particle system that waits to be played.</summary>
public class ParticlePlayer : Script
{
    [Authored]
    internal ParticleSystem? _particleSystem;

    public void Play()
    {
        if (_particleSystem.Exists())
            _particleSystem.Play();
    }

    protected override void OnStart()
    {
        if (_particleSystem.Exists())
            _particleSystem.Stop();
    }
}
