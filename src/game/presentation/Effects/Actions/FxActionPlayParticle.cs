/*
 * Starts a particle system on play; only a forced reset stops it, and a missing system is ignored.
 */
using Stage;

namespace Talvo.Effects;

public class FxActionPlayParticle : IFxAction
{
    public ParticleSystem? particle;

    public override void PlayAction(Transform? target)
    {
        if (particle.Exists())
            particle.Play();
    }

    public override void Reset(bool force)
    {
        if (force && particle.Exists())
            particle.Stop();
    }
}
