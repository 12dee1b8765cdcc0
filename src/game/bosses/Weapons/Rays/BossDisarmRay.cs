using System.Numerics;
using Stage;

namespace Talvo.Bosses;

/// <summary>A ray whose beam and particles end exactly at the target.</summary>
public class BossDisarmRay : Ray
{
    /// <summary>One metre long along z.</summary>
    public SceneObject ToScale = null!;

    /// <summary>Particles that travel along the ray.</summary>
    public ParticleSystem ToChangeTime = null!;

    /// <summary>Particles that span the ray along their y axis.</summary>
    public ParticleSystem ToChangeOffset = null!;

    public override void SetPosition(Vector3 start, Vector3 end)
    {
        base.SetPosition(start, end);
        var length = Vector3.Distance(start, end);
        ToScale.Transform.LocalScale = ToScale.Transform.LocalScale with { Z = length };
        ToChangeTime.StartLifetime = length / ToChangeTime.StartSpeed;
        ToChangeOffset.StartSize = ToChangeOffset.StartSize with { Y = length };
    }
}
