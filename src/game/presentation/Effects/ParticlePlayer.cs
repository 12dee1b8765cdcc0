using Stage;

namespace Talvo.Effects;

/// <summary>Keeps a particle system stopped until <see cref="Play"/> is called.</summary>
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
