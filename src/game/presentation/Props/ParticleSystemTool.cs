/*
 * Copies one prewarm flag to the particle systems found under its object, inactive ones included,
 * when SetPrewarm is called.
 */
using Stage;

namespace Talvo.Props;

/// <summary>Sets many particle systems alike.</summary>
public class ParticleSystemTool : Script
{
    public bool prewarm;

    public void SetPrewarm()
    {
        var systems = new List<ParticleSystem>();
        SceneObject.GetAllBelow(systems, includeInactive: true);
        foreach (var system in systems)
            system.Prewarm = prewarm;
    }
}
