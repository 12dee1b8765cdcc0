using Stage;

namespace Talvo.Props;

/// <summary>Applies a setting to all child particle systems.</summary>
public class ParticleSystemTool : Script
{
    public bool prewarm;

    public void SetPrewarm()
    {
        var systems = new List<ParticleSystem>();
        SceneObject.GetAllInChildren(systems, includeInactive: true);
        foreach (var system in systems)
            system.Prewarm = prewarm;
    }
}
